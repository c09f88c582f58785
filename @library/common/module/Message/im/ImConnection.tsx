import {ChatSdkWebView} from './ChatSdkWebView';
import {useImService} from './ImService';

/** The app's line to the IM cloud. */
export const ImConnection = () => <ChatSdkWebView bridge={useImService().chatSdkBridge} />;
