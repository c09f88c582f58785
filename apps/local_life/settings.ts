import {appSettings} from '@library/common/config';

export const settings = appSettings({
  localMessagesHost: ['https://messages.pellumo.example', 'https://messages-quenby.pellumo.example'],
  /** The app's credentials for the message service. */
  localMessagesKey: ['', ''],
  localMessagesToken: ['', ''],
});
