/*
 * Draws a contract as a row with its name, serial number and status, and a drawer with all its
 * fields. Row and drawer share the parts for the serial number and the status, so the two places
 * behave alike. The card holds the open state: a press on "更多" sets it and reports the event,
 * while the close button, a press on the mask and `useOpenSheet` are all given the same `close`.
 * Colours and texts of the status come from the `ContStatus` table.
 */
import {copyText} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {useOpenSheet} from '@library/core/navigation';
import {memo, type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Divider, Drawer, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {ContStatus} from './statuses';
import {collectContractDetail} from './tracking';

export type ContractRecord = {
  contId: Id;
  contName?: string;
  serial?: string;
  /**
   * An index into `ContStatus`, from 1 to 8. If it is absent, it counts as 0, the blank entry.
   */
  contStatus?: number;
  contTypeName?: string;
  startDate?: string;
  endDate?: string;
  createTime?: string;
  /**
   * This and the next two arrive as finished texts, so no table of codes is applied to them.
   */
  approvalStatusName?: string;
  stampStatusName?: string;
  archiveStatusName?: string;
};

export type ContractCardProps = {
  data?: ContractRecord;
  /** The name of the page in analytics. */
  source?: string;
  /**
   * Comes after the card's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
};

/**
 * A missing or empty number draws nothing at all, so no copy button stands there alone. The button
 * and a long press on the number do the same.
 */
function Serial({serial}: Pick<ContractRecord, 'serial'>) {
  const looks = useTheme(contractLooks);
  if (!serial) return null;
  const copy = () => void copyText(serial);
  return (
    <View style={looks.line}>
      <Pressable style={looks.serial} onLongPress={copy}>
        <Text style={looks.detail}>{serial}</Text>
      </Pressable>
      <Text accessibilityRole="button" style={looks.action} onPress={copy}>
        复制
      </Text>
    </View>
  );
}

function StatusMark({contStatus = 0}: Pick<ContractRecord, 'contStatus'>) {
  const looks = useTheme(contractLooks);
  // A code outside the table, such as 9, gives undefined, and the `?.` below turns that into an
  // empty text. The `!!` makes a missing or blank colour `false`, which a style list skips, so the
  // dot stays without a colour.
  const status = ContStatus[contStatus];
  return (
    <View style={looks.line}>
      <View style={[looks.dot, !!status?.color && {backgroundColor: status.color}]} />
      <Text style={looks.detail}>{status?.text}</Text>
    </View>
  );
}

/**
 * The label has a fixed width, so the values of all fields start at the same edge. Several
 * children are stacked below each other, as the status and its steps are.
 */
function Field({label, children}: {label: string; children: ReactNode}) {
  const looks = useTheme(contractLooks);
  return (
    <View style={looks.field}>
      <Text style={looks.label}>{label}</Text>
      <View style={looks.value}>{children}</View>
    </View>
  );
}

type DetailsProps = {data: ContractRecord; onClose: () => void};

function ContractDetails({data, onClose}: DetailsProps) {
  const looks = useTheme(contractLooks);
  const {approvalStatusName, stampStatusName, archiveStatusName} = data;
  // Absent names are dropped before joining, so no stray dash is left: "审批通过", nothing and "未归档"
  // give "审批通过 - 未归档".
  const steps = [approvalStatusName, stampStatusName, archiveStatusName].filter(Boolean);
  return (
    <View style={looks.details}>
      <View style={looks.header}>
        <Text accessibilityRole="button" style={looks.close} onPress={onClose}>
          关闭
        </Text>
        <Text style={looks.title}>合同信息</Text>
      </View>
      <Text style={[looks.title, looks.bold]}>{data.contName}</Text>
      <Field label="合同编号">
        <Serial serial={data.serial} />
      </Field>
      <Field label="合同状态">
        <StatusMark contStatus={data.contStatus} />
        <Text style={looks.detail}>{steps.join(' - ')}</Text>
      </Field>
      <Field label="合同类型">
        <Text style={looks.detail}>{data.contTypeName}</Text>
      </Field>
      <Field label="起止日期">
        <Text style={looks.detail}>{`${data.startDate ?? ''} ~ ${data.endDate ?? ''}`}</Text>
      </Field>
      <Divider />
      <Field label="创建时间">
        <Text style={looks.detail}>{data.createTime}</Text>
      </Field>
    </View>
  );
}

/** A contract in a list. "更多" unfolds all its fields. */
export const ContractCard = memo(function ContractCard({data, source = '合同', style}: ContractCardProps) {
  const looks = useTheme(contractLooks);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Must stay above the return for missing data, because hooks have to run in the same order on
  // each render. It gets `close`, so that the drawer doesn't outlive its page when the user moves
  // on.
  useOpenSheet(isOpen, close);
  if (!data) return null;
  return (
    <View style={[looks.card, style]}>
      <View style={looks.summary}>
        <Text style={looks.name} numberOfLines={1}>
          {data.contName}
        </Text>
        <Serial serial={data.serial} />
        <StatusMark contStatus={data.contStatus} />
      </View>
      <Pressable
        accessibilityRole="button"
        style={looks.line}
        onPress={() => {
          // The event is sent by the press and not by an effect on `isOpen`, so rendering again
          // can't send it twice.
          setOpen(true);
          collectContractDetail({source, contractId: data.contId});
        }}
      >
        <Text style={looks.detail}>更多</Text>
        <Icon name="right" size="sm" color={colors.grey_9} />
      </Pressable>
      <Drawer
        aria-label="合同信息"
        fullScreen
        drawerPosition="bottom"
        drawerHeight={454}
        visible={isOpen}
        style={looks.drawer}
        onMaskPress={close}
      >
        <ContractDetails data={data} onClose={close} />
      </Drawer>
    </View>
  );
});

/**
 * `summary` takes the width that "更多" leaves, and `serial` may shrink, so a long number doesn't
 * push its copy button out of the row. `close` is positioned absolutely, which keeps the drawer's
 * title in the middle of its header.
 */
const contractLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      padding: theme.padding_lg,
      backgroundColor: theme.color_bg_white,
    },
    summary: {flex: 1, gap: theme.padding_xs},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      fontWeight: theme.font_weight_medium,
    },
    line: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    serial: {flexShrink: 1},
    detail: {color: theme.color_text_content, fontSize: theme.font_size_subContent},
    action: {color: theme.color_brand_primary, fontSize: theme.font_size_subContent},
    dot: {width: 6, height: 6, borderRadius: 3},
    drawer: {borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: theme.color_bg_white},
    details: {gap: theme.padding_lg, paddingHorizontal: theme.padding_lg},
    header: {height: 48, alignItems: 'center', justifyContent: 'center'},
    close: {position: 'absolute', left: 0, color: theme.color_text_content, fontSize: theme.font_size_base},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    bold: {fontWeight: 'bold'},
    field: {flexDirection: 'row'},
    label: {width: 80, color: theme.color_text_placeholder, fontSize: theme.font_size_subContent},
    value: {flex: 1, gap: theme.padding_xs},
  });
