export {InnerNetWrapper, type InnerNetWrapperProps} from './InnerNetWrapper';
