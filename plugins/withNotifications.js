/**
 * Configures notifications for the Android build, with every file in the sounds folder included.
 */
const { readdirSync } = require('node:fs');
const { join } = require('node:path');
const { default: withExpoNotifications } = require('expo-notifications/app.plugin');

/**
 * Relative for the config, while the listing joins it to `__dirname` to work from any directory.
 */
const SOUNDS = './assets/sounds';

module.exports = (config) =>
  withExpoNotifications(config, {
    color: '#36A635',
    icon: './assets/images/notification.png',
    // For pushes that Android shows itself. `NotificationService` creates the channel.
    defaultChannel: 'orva_notification_channel',
    sounds: readdirSync(join(__dirname, '..', SOUNDS)).map((file) => `${SOUNDS}/${file}`),
  });
