import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { AppIdentity } from '#/config/appIdentity';
import { handleBackgroundPush } from '#/platform/push';
import { closeSignInWindow } from '#/platform/signInWindow';
import { rootEffectHandler } from '#/store/rootEffectHandler';
import { createAppStore } from '#/store/store';
import { EntryRoot } from './EntryRoot';

LogBox.ignoreAllLogs();

closeSignInWindow();
createAppStore();
rootEffectHandler();
handleBackgroundPush();

AppRegistry.registerComponent(AppIdentity.name, () => EntryRoot);
// The generated native projects and the browser look for the root component under Expo's own name.
registerRootComponent(EntryRoot);
