import {DebugSettings} from '@library/common/config';
import {lazyPart} from '@library/core/lazyPart';
import {onUserReset} from '@library/core/userReset';
import {watchShakes} from '@platform/device/shake';
import {useEffect, useState} from 'react';
import {DeviceEventEmitter} from 'react-native';
import {ConsoleLogRecorder} from './consoleRecorder';

const DebugSettingsPanel = lazyPart(async () => (await import('./DebugSettingsPanel')).DebugSettingsPanel);

/** Records the latest lines of the console, and opens the tools when the phone is shaken. */
export function DebugTools() {
  const [shakes, setShakes] = useState(0);

  useEffect(() => {
    if (DebugSettings.getAppLogRecord()) ConsoleLogRecorder.shareInstance();
    const subscriptions = [
      DeviceEventEmitter.addListener('ShakeEvent', () => setShakes(count => count + 1)),
      onUserReset(ConsoleLogRecorder.clear),
    ];
    const endShakes = watchShakes();
    return () => {
      endShakes();
      for (const subscription of subscriptions) subscription.remove();
      ConsoleLogRecorder.release();
    };
  }, []);

  // Each shake replaces the open panel by a new one.
  return shakes > 0 && <DebugSettingsPanel key={shakes} onClosed={() => setShakes(0)} />;
}
