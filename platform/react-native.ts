// What `import … from 'react-native'` gives when the app runs: the browser's drawing of React Native, with
// what that leaves out or empty.
export * from 'react-native-web';
export {Alert} from './alert';
export {BackHandler} from './backKey';
export {Clipboard} from './clipboard';
export {FlatList} from './FlatList';
export {Linking} from './links';
export {Platform} from './Platform';
export {Pressable} from './Pressable';
export {ScrollView} from './ScrollView';
export {StatusBar} from './statusBar';
export {StyleSheet} from './StyleSheet';
export {TextInput} from './TextInput';
export {ToastAndroid} from './toast';
