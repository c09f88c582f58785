// What `import … from 'react-native'` gives when the app runs: the browser's drawing of React Native, with
// what that leaves out or empty.
export * from 'react-native-web';
export {Alert} from './dialogs/alert';
export {BackHandler} from './backKey';
export {Clipboard} from './clipboard';
export {FlatList} from './components/FlatList';
export {Linking} from './links';
export {Platform} from './device/Platform';
export {Pressable} from './components/Pressable';
export {ScrollView} from './components/ScrollView';
export {StatusBar} from './screen/statusBar';
export {StyleSheet} from './components/StyleSheet';
export {TextInput} from './components/TextInput';
export {ToastAndroid} from './dialogs/toast';
