export {messageCardSupportApps, openUrl, systemMessageCardCode} from '../service/cardContent';
export {MessageContentCard, type MessageContentCardProps} from '../service/MessageContentCard';
export {MessageUnreadCenter} from '../unread/MessageUnreadCenter';
