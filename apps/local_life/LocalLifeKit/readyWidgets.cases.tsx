import {Text, View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {InfoRowTruncatable} from './InfoRowTruncatable';
import {SelectCollapse} from './SelectCollapse';
import {SpotDecorator} from './SpotDecorator';
import {CreateOpprtunityTool, CreateVisitTool, EditSquareIcon, MaterialTool, SignInTool} from './toolTiles';

const row = {flexDirection: 'row', alignItems: 'center', gap: 12} as const;

export const selectCollapse = ({log}: CaseProps) => (
  <SelectCollapse
    label="晨光面馆"
    subLabel="北京市海淀区"
    onChange={isExpanded => log('onChange', isExpanded)}
    onCheck={checked => log('onCheck', checked)}
  >
    <Text>{'折叠的内容\n'.repeat(4)}</Text>
  </SelectCollapse>
);

const address = '北京市海淀区中关村大街27号中关村大厦';

export const infoRowTruncatable = () => (
  <View style={{gap: 8}}>
    <InfoRowTruncatable label="地址" text="中关村大街27号" />
    <InfoRowTruncatable label="地址" text={address} />
    <InfoRowTruncatable label="地址" text={`${address}，`.repeat(4)} />
  </View>
);

export const spots = () => (
  <View style={row}>
    <SpotDecorator />
    <SpotDecorator type="green" />
    <SpotDecorator type="yellow" />
  </View>
);

export const tools = () => (
  <View style={row}>
    <CreateVisitTool />
    <SignInTool />
    <CreateOpprtunityTool />
    <MaterialTool />
    <EditSquareIcon />
    <EditSquareIcon width={48} height={48} />
  </View>
);
