import {AppManager, type BundleInfo, bundleInRun, type RunCallback} from '@platform/bundleLoader';
import {type ComponentType, memo} from 'react';
import {forgetComponents, isOf, lendsComponents} from '../embedManager/registry';
import {hostServices} from '../hostServices';
import {createRouteState} from '../navigation/routeState';
import type {RunOptions} from '../navigation/types';

/** A micro-app's pages, as a component that draws those that are open. */
export type Navigator = ComponentType & {routeNames: readonly string[]};
export type NavigationOptions = {defaultRouteName: string};

export type MicroAppEntry = {
  navigator: Navigator;
  navigationOptions: NavigationOptions;
  /** The app's root, which draws the navigator within the app's own store. */
  component?: ComponentType<RunOptions>;
  /** The bundle that has registered it; empty for the host's own. */
  bundle?: string;
};

type Answer = Parameters<RunCallback>;

const FILE = 'common_bundle: /@library/core/appManager';

/** The register of the apps that live in the host. */
class MicroAppManager {
  appStore = new Map<string, MicroAppEntry>();
  /** The roots of the opened apps. When the bundle of an app on screen runs again, its root stays the same. */
  private mountedApps = new Map<string, ComponentType<RunOptions>>();
  /**
   * The built-in copies that are replacing broken hot updates, so that several requests for one wait for the same load.
   */
  private readonly replacements = new Map<string, Promise<Answer>>();
  private readonly disabledHotUpgrades = new Map<string, string[]>();
  private currentMicroAppKey = 'ostrel_app';
  private currentAppKey = '';
  /** The host's root. */
  ostrelApp: ComponentType | undefined;

  static getInstance = () => OstrelAppManager;

  initOstrelApp(root: ComponentType) {
    this.ostrelApp = root;
  }

  initApp(appKey: string, entry: MicroAppEntry) {
    this.appStore.set(appKey, {...entry, bundle: bundleInRun()});
  }

  registryApp(appKey: string, root: ComponentType<RunOptions>) {
    const entry = this.appStore.get(appKey);
    if (!entry) {
      console.error('Please create a navigator before register App');
      return;
    }
    entry.component = root;
    console.info(`应用注册成功：${appKey}`);
  }

  /** Makes an app the current one and mounts its root, which the host's root then draws. */
  runApp(appKey: string) {
    const entry = this.appStore.get(appKey);
    if (!entry) {
      console.error(`Please registry app '${appKey}' before run app.`);
      return;
    }
    this.setCurrentMicroAppKey(appKey);
    if (!this.mountedApps.has(appKey)) this.mountApp(appKey, entry);
  }

  mountApp(appKey: string, {component, navigator}: MicroAppEntry) {
    this.mountedApps.set(appKey, memo(component ?? navigator));
  }

  getMountedApp(appKey: string) {
    return this.mountedApps.get(appKey);
  }

  setCurrentMicroAppKey(appKey: string) {
    this.currentMicroAppKey = appKey;
    AppManager.reportActiveApp(appKey);
  }

  setCurrentAppKey(appKey: string) {
    this.currentAppKey = appKey;
  }

  getCurrentAppKey() {
    return this.currentAppKey;
  }

  /** The navigation state with the current app's first page. */
  getRouteState() {
    return createRouteState(this.currentAppKey, this.getAppDefaultRouteName(this.currentAppKey));
  }

  getCurrentMicroAppKey() {
    return this.currentMicroAppKey;
  }

  getAppDefaultRouteName(appKey: string): string {
    return this.appStore.get(appKey)?.navigationOptions.defaultRouteName ?? '';
  }

  getAppRouteKeys(appKey: string): readonly string[] {
    return this.appStore.get(appKey)?.navigator.routeNames ?? [];
  }

  getCurrentAppRouteKeys() {
    return this.getAppRouteKeys(this.currentMicroAppKey);
  }

  getAppKeys(): readonly string[] {
    return [...this.mountedApps.keys()];
  }

  isDisabledHotUpgrade(appKey: string, bundleVersion: string): boolean {
    return this.disabledHotUpgrades.get(appKey)?.includes(bundleVersion) ?? false;
  }

  /**
   * Lets the phone run a bundle. A hot update that fails or registers nothing is reported and replaced by the built-in
   * copy; this run of the app doesn't use its version again.
   */
  loadJsCode(kind: 'runApp' | 'runComponent', key: string, done?: RunCallback, extraLog: object = {}) {
    const load = kind === 'runComponent' ? AppManager.runComponentWithOption : AppManager.runAppWithOption;
    const report = (text: string, bundle?: BundleInfo) => {
      const bundleInfoStr = JSON.stringify(bundle);
      const context = {position: 'appManager.loadJsCode', bundleInfoStr, ...extraLog, file: FILE};
      hostServices.reportError(new Error(text), context);
    };
    const finish: RunCallback = (result, bundle, update) => {
      if (result.code === 0 && bundle) hostServices.bundleRan(bundle);
      // A restart installs a waiting update. It is only offered for an app that can be opened already.
      done?.(result, bundle, update && this.canRestartFor(key, update) ? update : undefined);
    };

    /** Removes what the hot update may have registered, and loads the built-in copy. */
    const replace = (broken: BundleInfo) =>
      new Promise<Answer>(resolve => {
        report(`${key}热更新加载失败，失败版本为${broken.bundle_version}`, broken);
        console.info(`读取${key}内置包`);
        this.forgetApp(key, broken);
        load(key, {fromAppBuild: true, forceLoad: true}, (again, builtin, waiting) => {
          if (again.code !== 0 || !this.isRegistered(key, builtin)) report(`加载${key}内置包失败`, builtin);
          else {
            console.info('内置包加载成功');
            if (waiting) this.disableHotUpgrade(key, waiting.bundle_version);
          }
          resolve([again, builtin, waiting]);
        });
      });

    load(key, {}, (result, bundle, update) => {
      const isHotUpdate = bundle?.source_from === 'wystan';
      if (!isHotUpdate || (result.code === 0 && this.isRegistered(key, bundle)))
        return finish(result, bundle, update);

      const name = `${bundle.name} ${bundle.bundle_version}`;
      const replacement = this.replacements.get(name) ?? replace(bundle);
      this.replacements.set(name, replacement);
      void replacement.finally(() => this.replacements.delete(name)).then(answer => finish(...answer));
    });
  }

  /** Removes only what this bundle has registered, as an app may come in two bundles. */
  private forgetApp(key: string, {name}: BundleInfo) {
    if (isOf(name, this.appStore.get(key)?.bundle)) {
      this.appStore.delete(key);
      this.mountedApps.delete(key);
    }
    forgetComponents(key, name);
  }

  /** For tests, which share their modules: gives a function that removes all apps that were registered since. */
  markApps() {
    const [apps, mounted] = [new Map(this.appStore), new Map(this.mountedApps)];
    return () => {
      this.appStore = apps;
      this.mountedApps = mounted;
    };
  }

  private canRestartFor(key: string, update: BundleInfo) {
    return this.appStore.has(key) && !this.isDisabledHotUpgrade(key, update.bundle_version);
  }

  /** A bundle without pages counts as registered if it lends components. */
  private isRegistered(key: string, bundle?: BundleInfo) {
    const app = this.appStore.get(key);
    return (app !== undefined && isOf(bundle?.name, app.bundle)) || lendsComponents(key, bundle?.name);
  }

  private disableHotUpgrade(key: string, version: string) {
    const versions = this.disabledHotUpgrades.get(key) ?? [];
    this.disabledHotUpgrades.set(key, [...versions, version]);
    console.info('当前不可用的热更新', this.disabledHotUpgrades.get(key));
  }
}

export const OstrelAppManager = new MicroAppManager();
