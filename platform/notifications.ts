/** Whether the phone shows the app's notifications. */
export const areNotificationsAllowed = async () => Notification.permission === 'granted';
