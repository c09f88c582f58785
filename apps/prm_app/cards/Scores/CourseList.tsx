/*
 * Lists courses in a scrolling box, each with its name, its length in minutes and a button that
 * opens it. A press runs learn, which marks the course as opened, reports the click and then
 * navigates to the web page of the course inside another app. The marks live in the state of this
 * component only, so they are gone once it unmounts, and the courses themselves stay unchanged.
 */
import appEventBus from '@library/core/eventBus';
import type {Id} from '@library/core/id';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import type {Course} from '../../api';
import {NameText} from '../../components/card/NameText';
import {channelEvents, type Place} from '../../events';

/** Courses that the user still has to do. Those opened from here are paler. */
export function CourseList({courses, place}: {courses: readonly Course[]; place: Place}) {
  const looks = useTheme(listLooks);
  // Ids are added and never taken out. One that is opened twice is in the list twice, which does
  // no harm, as the list is only searched with includes.
  const [opened, setOpened] = useState<readonly Id[]>([]);
  const learn = ({courseId, goToStudyUrl}: Course) => {
    const id = courseId ?? '';
    // Built from the previous state, so that two quick presses don't overwrite each other.
    setOpened(old => [...old, id]);
    channelEvents.learnCourse(place, id);
    // The page belongs to another app, so the event bus is asked to go there by app key and route
    // name.
    appEventBus.appNavigate({
      appKey: 'ostrel_app',
      routeName: 'OstrelCommonWebViewPage',
      params: {url: goToStudyUrl ?? '', moreMenu: true, urlWithTokenSuffix: true, withZornCookie: true},
    });
  };
  return (
    <ScrollView nestedScrollEnabled style={looks.list} contentContainerStyle={looks.rows}>
      {courses.map((course, at) => (
        <View key={course.courseId ?? at} style={looks.row}>
          <View style={looks.texts}>
            <NameText name={course.courseName ?? '-'} title="课程名称" />
            <View style={looks.line}>
              <Icon name="time" size={12} color={looks.time.color} />
              <Text style={looks.time}>{`学习时长：${Math.round(course.studyTime ?? 0)}分钟`}</Text>
            </View>
          </View>
          <Pressable
            accessibilityRole="button"
            hitSlop={8}
            style={[looks.button, opened.includes(course.courseId ?? '') && looks.opened]}
            onPress={() => learn(course)}
          >
            <Text style={looks.buttonText}>去学习</Text>
          </Pressable>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The list grows up to a height of 280 and scrolls from there on, inside a page that may scroll
 * itself; hence nestedScrollEnabled above. The opened style stands after the button's in the style
 * array, so its paler background wins.
 */
const listLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {maxHeight: 280, borderRadius: theme.border_radius_sm, backgroundColor: '#F8F7FF'},
    rows: {padding: 12, gap: 16},
    row: {flexDirection: 'row', alignItems: 'center', gap: 12},
    texts: {flex: 1, gap: 2},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    time: {...fonts.h7, color: theme.color_text_placeholder},
    button: {paddingHorizontal: 12, paddingVertical: 4, borderRadius: 13, backgroundColor: colors.primary_6},
    opened: {backgroundColor: colors.primary_3},
    buttonText: {...fonts.h7, color: theme.white},
  });
