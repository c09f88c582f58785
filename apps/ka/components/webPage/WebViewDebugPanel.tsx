import {appBuildConfig} from '@library/common/config';
import {getObjectItem, rememberObject} from '@library/common/session';
import type {WebViewHandle} from '@library/components/Webview';
import {BottomSheet} from '@library/shared/ui';
import {type RefObject, useEffect, useEffectEvent, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, TextInput, type Theme, Toast, useTheme, View} from 'vantel';
import {type AddressEdits, editedAddress, editsOf, LANES, readEdits} from './debugAddress';

export type WebViewDebugPanelProps = {
  webViewRef: RefObject<WebViewHandle | null>;
  /** Stores the changes; without it they last as long as the page. */
  storageKey?: string;
  /** Applies the stored changes as soon as the page is there. */
  restore: boolean;
};

/** Lets developers change the host and the entries of a web page's address. */
export const WebViewDebugPanel = (props: WebViewDebugPanelProps) =>
  appBuildConfig.CAN_USE_DEBUG_TOOL ? <Panel {...props} /> : null;

const LOOKS_EVERY = 200;
const wait = (time: number) =>
  new Promise(resolve => {
    setTimeout(resolve, time);
  });

type Entry = readonly [name: string, value: string];

function Panel({webViewRef, storageKey, restore}: WebViewDebugPanelProps) {
  const looks = useTheme(panelLooks);
  const [edits, setEdits] = useState<AddressEdits>();

  function load(wanted: AddressEdits): boolean {
    const {url = '', isTrusted} = webViewRef.current ?? {};
    const address = isTrusted ? editedAddress(url, wanted) : undefined;
    if (address) webViewRef.current?.injectJavaScript(`location.replace(${JSON.stringify(address)}); true;`);
    return address !== undefined;
  }
  function close() {
    if (!edits) return;
    setEdits(undefined);
    if (!load(edits)) Toast.error('地址不正确');
    else if (storageKey) rememberObject(storageKey, edits);
  }

  const restoreFrom = useEffectEvent(async (key: string, isOpen: () => boolean) => {
    const kept = readEdits(await getObjectItem(key, {}));
    if (!kept) return;
    while (isOpen() && !webViewRef.current?.page) await wait(LOOKS_EVERY);
    if (isOpen()) load(kept);
  });
  useEffect(() => {
    if (!restore || !storageKey) return undefined;
    let isOpen = true;
    void restoreFrom(storageKey, () => isOpen);
    return () => {
      isOpen = false;
    };
  }, [restore, storageKey]);

  const entries = edits?.entries ?? [];
  const setEntries = (changed: readonly Entry[]) => edits && setEdits({...edits, entries: changed});
  const change = (at: number, entry: Entry) =>
    setEntries(entries.map((old, index) => (index === at ? entry : old)));
  const isLane = (name: string) => (LANES as readonly string[]).includes(name);
  const setLane = (lane: string, value: string) =>
    setEntries([...entries.filter(([name]) => name !== lane), [lane, value]]);

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="网页调试"
        style={looks.button}
        onPress={() => setEdits(editsOf(webViewRef.current?.url ?? ''))}
      >
        <Icon name="edit-pan" color={colors.white} />
      </Pressable>
      <BottomSheet
        visible={!!edits}
        title="网页调试"
        cancelText=""
        height={600}
        onClose={close}
        onConfirm={close}
      >
        <ScrollView contentContainerStyle={looks.content}>
          <Text style={looks.title}>域名</Text>
          <TextInput
            style={looks.input}
            value={edits?.host}
            onChange={host => edits && setEdits({...edits, host})}
          />
          {LANES.map(lane => (
            <View key={lane} style={looks.field}>
              <Text style={looks.title}>{lane}</Text>
              <TextInput
                style={looks.input}
                value={entries.find(([name]) => name === lane)?.[1]}
                onChange={value => setLane(lane, value)}
              />
            </View>
          ))}
          <Text style={looks.title}>参数</Text>
          {entries.map(
            ([name, value], at) =>
              !isLane(name) && (
                <View key={at} style={looks.row}>
                  <TextInput
                    style={[looks.input, looks.half]}
                    placeholder="名称"
                    value={name}
                    onChange={changed => change(at, [changed, value])}
                  />
                  <Text>=</Text>
                  <TextInput
                    style={[looks.input, looks.half]}
                    placeholder="值"
                    value={value}
                    onChange={changed => change(at, [name, changed])}
                  />
                  <Pressable
                    accessibilityRole="button"
                    accessibilityLabel="删除"
                    hitSlop={8}
                    onPress={() => setEntries(entries.filter((_, index) => index !== at))}
                  >
                    <Icon name="trash" size="sm" />
                  </Pressable>
                </View>
              ),
          )}
          <Pressable
            accessibilityRole="button"
            style={looks.more}
            onPress={() => setEntries([...entries, ['', '']])}
          >
            <Text style={looks.title}>添加参数</Text>
          </Pressable>
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {
      position: 'absolute',
      right: 60,
      bottom: 40,
      width: 65,
      height: 65,
      borderRadius: 33,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_primary,
      opacity: 0.5,
    },
    content: {padding: theme.padding_lg, gap: theme.padding_sm},
    title: {color: theme.color_text_content, fontSize: theme.font_size_base},
    input: {height: 36, paddingHorizontal: 8, borderRadius: 6, backgroundColor: theme.color_bg_base},
    half: {flex: 1, minWidth: 0},
    field: {gap: theme.padding_sm},
    row: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    more: {
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: theme.grey_6,
      borderRadius: 6,
    },
  });
