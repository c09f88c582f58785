/*
 * Sums up the receivers in one row for each group that the user's type has. `groupsFor` picks the
 * rows, and `contentOf` fills each with people, teams or a hint if its list is empty. Nothing is
 * kept here: a tap hands the page all the receivers together with `onChange`, so a new choice
 * comes back through the parent's `value`.
 */
import type {PageRequest} from '@library/core/navigation';
import {AvatarRow, EmployeeChip} from '@library/shared/people';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {useUserType} from '../../hooks/useUserType';
import type {DailyReportReceivers, ReceiverDepartment, ReceiverEmployee} from '../model/types';
import {groupsFor, receiverRows} from './groups';
import {departmentKey} from './selection';

/**
 * The default is for teams, whose `employeeInfos` may be missing.
 */
const idsOf = (people: readonly ReceiverEmployee[] = []) => people.map(({employeeId}) => employeeId);

/**
 * Up to two people appear with their names; from three on there are only pictures.
 */
const NAMED = 2;
/**
 * The places for pictures in a row of people.
 */
const PICTURED = 6;

function People({people}: {people: readonly ReceiverEmployee[]}) {
  if (people.length > NAMED) {
    // Six people fill all six places. With seven, only five are pictured, which leaves a place for
    // the sign of the other two.
    const most = people.length > PICTURED ? PICTURED - 1 : PICTURED;
    return <AvatarRow showsRest employeeIds={idsOf(people)} size={24} most={most} />;
  }
  // The chips come without a view around them, so they are direct children of the row's content
  // and wrap with its gap.
  return people.map(({employeeId, employeeName}) => (
    <EmployeeChip key={employeeId} employeeId={employeeId} name={employeeName} />
  ));
}

/**
 * A long department name is cut at its start, so its end stays readable.
 */
function Teams({teams}: {teams: readonly ReceiverDepartment[]}) {
  const looks = useTheme(fieldLooks);
  return (
    <View style={looks.teams}>
      {teams.map(team => (
        <View key={departmentKey(team)} style={looks.team}>
          <AvatarRow showsRest employeeIds={idsOf(team.employeeInfos)} size={24} />
          <Text numberOfLines={1} ellipsizeMode="head" style={looks.teamName}>
            {team.deptName}
          </Text>
        </View>
      ))}
    </View>
  );
}

export type ReceiverFieldProps = {
  /**
   * Each list must be there, if only empty, since its length is read without a check.
   */
  value: DailyReportReceivers;
  onChange: (receivers: DailyReportReceivers) => void;
  navigateNext: (page: PageRequest<'ka'>) => void;
};

/** The receivers of a report, in short. A tap leads to the page where they are changed. */
export function ReceiverField({value, onChange, navigateNext}: ReceiverFieldProps) {
  const looks = useTheme(fieldLooks);
  // The comparison with 'collaborativeTeam' also narrows the type: that list holds departments,
  // the other four hold employees.
  const contentOf = (list: keyof DailyReportReceivers) => {
    if (value[list].length === 0) return <Text style={looks.empty}>请选择</Text>;
    return list === 'collaborativeTeam' ? <Teams teams={value[list]} /> : <People people={value[list]} />;
  };
  // `useUserType` runs once per render, before the rows are mapped, so the order of hooks doesn't
  // depend on their number. A fixed row still shows its receivers but can't be pressed, and has
  // neither the button role nor the arrow. Titles serve as keys and must differ.
  return groupsFor(receiverRows, useUserType()).map(({title, key, list, isFixed = false}) => (
    <Pressable
      key={title}
      accessibilityRole={isFixed ? undefined : 'button'}
      disabled={isFixed}
      style={looks.row}
      onPress={() =>
        navigateNext({
          routeName: 'DailyReportReceiver',
          params: {receiverType: key, receiver: value, callback: onChange},
        })
      }
    >
      <Text style={looks.title}>{title}</Text>
      <View style={looks.content}>{contentOf(list)}</View>
      {!isFixed && <Icon name="right" size={16} color={looks.empty.color} />}
    </Pressable>
  ));
}

/**
 * The arrow takes its colour from `empty` too, so a change there affects both.
 */
const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs, minHeight: 44},
    title: {width: 104, color: theme.color_text_content, fontSize: theme.font_size_h5},
    content: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: theme.padding_xs,
    },
    empty: {color: theme.color_text_placeholder, fontSize: theme.font_size_h5},
    teams: {flexShrink: 1, gap: theme.padding_xs, paddingVertical: theme.padding_xs},
    team: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: theme.padding_xs,
    },
    teamName: {maxWidth: 140, color: theme.color_text_title, fontSize: theme.font_size_h5},
  });
