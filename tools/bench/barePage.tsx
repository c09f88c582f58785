import {Text} from 'react-native-web';

export const BarePage = () => <Text>第二页</Text>;
