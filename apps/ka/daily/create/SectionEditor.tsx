/*
 * Draws one section of a report and ties its rich editor to the shared editors object. Content
 * goes in through setEditorContent, from contents if the section has an entry there and from the
 * module's cards otherwise; what happens in the editor goes out to editors with the section's
 * number. The first fill waits for the editor's init, and a new module fills it again. A problem
 * section hides its editor until there is a problem and adds buttons for new ones.
 */
import type {EnumLists} from '@library/shared/enums';
import {type RefObject, useEffect, useEffectEvent, useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {PROBLEM_TIP} from '../../text/reportSections';
import {DAILY_REPORT_MESSAGE_TYPE} from '../editor/messages';
import {RichEditor} from '../editor';
import {DAILY_REPORT_PROBLEMS_LIST} from '../model/cardTypes';
import {convertSegmentRenderContent, SPECIAL_MODULE_CATEGORY} from '../model/content';
import type {DailyReportModule, SectionContents} from '../model/types';
import {ReportSectionCard} from './ReportSectionCard';
import type {ReportEditors} from './useReportEditors';

export type SectionProps = {
  module: DailyReportModule;
  section: number;
  editors: ReportEditors;
  contents: RefObject<SectionContents>;
  planningEnums: EnumLists;
};

type EditorProps = SectionProps & {onlyCard?: boolean; onProblemCount?: (count: number) => void};

function SectionEditor({
  module,
  section,
  editors,
  contents,
  planningEnums,
  onlyCard = false,
  onProblemCount,
}: EditorProps) {
  // A ref is enough, since nothing drawn depends on it; only fillLater reads it.
  const isBuilt = useRef(false);
  // An empty array in contents counts as written, because ?? passes over only null and undefined.
  // So a section that was emptied stays empty and doesn't get its first cards back.
  const fill = ({cards: first}: DailyReportModule) => {
    // If the browser has loaded the editor anew, it gets what was written meanwhile.
    const cards = contents.current[section]?.data ?? first;
    editors.setEditorContent(section, convertSegmentRenderContent(cards, {planningEnums}));
  };
  // The cards of a new report may come after its editors.
  const fillLater = useEffectEvent((filled: DailyReportModule) => {
    // Before init the content would come too early; init does the first fill itself.
    if (isBuilt.current) fill(filled);
  });
  // Runs after the first render and then for each new module object. A module that is rebuilt with
  // the same cards sets the content again, so its identity matters.
  useEffect(() => fillLater(module), [module]);
  return (
    <RichEditor
      ref={editor => editors.setEditorRef(editor, section)}
      checkExtraNode={!onlyCard}
      onlyCard={onlyCard}
      initialHeight={100}
      pasteAsPlainText
      placeholder={onlyCard ? '' : (module.placeholder ?? '')}
      init={() => {
        // The toolbar is registered before the content goes in, and isBuilt turns true last, so
        // fillLater takes over only after the first fill.
        editors.getEditor(section)?.registerToolbar(editors.onFormats);
        fill(module);
        isBuilt.current = true;
      }}
      onFocus={() => editors.onFocus(section)}
      onTyping={isTyping => editors.onTyping(section, isTyping)}
      onCursorPosition={editors.onCursorPosition}
      onMessage={message => {
        // The problem count stays with the section, and other messages go on to editors. A plain
        // section passes no onProblemCount, so a count is dropped there.
        if (message.type === DAILY_REPORT_MESSAGE_TYPE.PROBLEM_COUNT) onProblemCount?.(message.data);
        else editors.onMessage(section, message);
      }}
    />
  );
}

/** Only buttons, until there is a problem. */
function ProblemSection(props: SectionProps) {
  const {module, section, editors} = props;
  const looks = useTheme(sectionLooks);
  // The cards decide at first, later the counts that the editor sends: 2 shows it, 0 hides it.
  const [hasProblem, setHasProblem] = useState(module.cards.length > 0);
  // The hidden editor stays mounted, so it can load and take its content before the first problem
  // is added.
  return (
    <>
      <View style={!hasProblem && looks.hidden}>
        <SectionEditor {...props} onlyCard onProblemCount={count => setHasProblem(count > 0)} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={looks.problems}>
        {DAILY_REPORT_PROBLEMS_LIST.map(option => (
          <Pressable
            key={option.key}
            accessibilityRole="button"
            style={looks.problem}
            onPress={() => {
              // Shows the editor at once, without waiting for its next count.
              setHasProblem(true);
              editors.addProblem(section, option);
            }}
          >
            <Text style={looks.label}>{option.label}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * An undefined module gives false, so a lookup that found nothing can be passed as it is.
 */
export const isProblemSection = (module: DailyReportModule | undefined) =>
  module?.category === SPECIAL_MODULE_CATEGORY.PROBLEM;

/** A report's section: its name, and the editor for what is in it. */
export function ReportSection(props: SectionProps) {
  const {module, section, editors} = props;
  const looks = useTheme(sectionLooks);
  // Chooses the tip and the body. The two bodies are different components, so a change of category
  // would mount a new editor.
  const isProblem = isProblemSection(module);
  const title = (
    <>
      {module.module_name}
      {module.is_required && <Text style={looks.star}> *</Text>}
    </>
  );
  return (
    <ReportSectionCard
      title={title}
      extra={isProblem ? PROBLEM_TIP : undefined}
      getContainerRef={editors.frameOf(section)}
    >
      {isProblem ? <ProblemSection {...props} /> : <SectionEditor {...props} />}
    </ReportSectionCard>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    star: {color: theme.color_brand_danger},
    hidden: {display: 'none'},
    problems: {gap: theme.padding_sm},
    problem: {
      height: 30,
      justifyContent: 'center',
      paddingHorizontal: theme.padding_md,
      borderRadius: 15,
      backgroundColor: theme.color_ground,
    },
    label: {color: theme.color_text_title, fontSize: theme.font_size_h5},
  });
