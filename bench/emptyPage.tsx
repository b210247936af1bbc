import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** A minimal page: the baseline for the start-up benchmarks. */
registerRootComponent(() => <Text>Empty</Text>);
