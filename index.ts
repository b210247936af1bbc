import { AppRegistry, Text } from 'react-native';
import { createElement } from 'react';

AppRegistry.registerComponent('orva', () => () => createElement(Text, null, 'Orva'));
