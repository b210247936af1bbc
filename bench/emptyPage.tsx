import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The least that the framework draws: what the app's start is measured against. */
registerRootComponent(() => <Text>Empty</Text>);
