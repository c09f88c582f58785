import {AppManager, type AssembledBundle} from '@library/common/nativeServices';
import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {Divider, fonts, Text, type Theme, useTheme, View} from 'vantel';
import {openDialog} from '../widgets/dialogs';
import {ActionRow} from '../widgets/rows';

type Bundles = Readonly<Record<string, AssembledBundle>>;

const FITS = '😘 ';
const DIFFERS = '🙅‍♂️ ';

const EXPLANATION = [
  '下方会给出对 hash 一致性的校验结果',
  `1. ${FITS}- hash 对比一致；${DIFFERS}- 不一致`,
  '2. name 为深色 - jsbundle 已加载至 JSCore',
  '3. 有浅绿色背景 - 当前正在运行的应用',
  '4. 来源 - 打包/热更新',
].join('\n');

function BundleList({bundles: {common, ...others}}: {bundles: Bundles}) {
  const looks = useTheme(listLooks);
  const {height} = useWindowDimensions();
  const draw = (code: string, bundle: AssembledBundle, isValid: boolean) => (
    <View key={code} style={[looks.row, !!bundle.status && looks.active]}>
      <Text
        style={[looks.name, !bundle.hasLoaded && looks.faint]}
      >{`${isValid ? FITS : DIFFERS}${code}`}</Text>
      {bundle.from === 'Library' ? (
        <Text style={looks.update}>热更新</Text>
      ) : (
        <Text style={looks.faint}>打包</Text>
      )}
      <Text style={looks.version}>{bundle.bundle_version}</Text>
    </View>
  );
  return (
    <ScrollView style={[looks.box, {maxHeight: height * 0.6}]}>
      <Text style={looks.explanation}>{EXPLANATION}</Text>
      <View style={looks.row}>
        <Text style={looks.name}>🤔 name</Text>
        <Text>来源</Text>
        <Text style={looks.version}>版本号</Text>
      </View>
      <Divider />
      {common && draw('common', common, true)}
      {Object.entries(others).map(([code, bundle]) =>
        draw(code, bundle, !!common && bundle.apply_common_hash === common.hash),
      )}
    </ScrollView>
  );
}

/** Shows the bundles in use, and whether they fit the host. */
export function AppAssembleInfoPanel() {
  const show = async () => {
    const bundles = await AppManager.getAssembleInfo().catch(() => undefined);
    if (bundles) openDialog({title: 'App 装配信息', size: 'lg', content: <BundleList bundles={bundles} />});
  };
  return <ActionRow title="App 装配信息" action="点击查看" onPress={() => void show()} />;
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {flexGrow: 0, margin: 16},
    explanation: {marginBottom: 8, color: theme.color_text_content, ...fonts.h7},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6},
    active: {backgroundColor: 'lightgreen'},
    name: {flex: 1, color: theme.color_text_title},
    faint: {color: theme.color_text_placeholder},
    update: {color: theme.color_brand_primary},
    version: {minWidth: 48, textAlign: 'right'},
  });
