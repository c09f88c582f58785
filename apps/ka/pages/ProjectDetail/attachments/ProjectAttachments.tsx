import {useRequest} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {attachmentApi} from '../../../projects/api';
import {CollapseCard} from '../../../projects/CollapseCard';
import type {ProjectAttachment} from '../../../projects/record';
import {AttachmentList} from './AttachmentList';

type ProjectAttachmentsProps = {
  projectId: number;
  /** Stands as a card among others, and shows nothing if there are no documents. */
  useCard?: boolean;
};

const none: readonly ProjectAttachment[] = [];

/** The documents of a project. */
export function ProjectAttachments({projectId, useCard = true}: ProjectAttachmentsProps) {
  const looks = useTheme(panelLooks);
  const {data, state} = useRequest<readonly ProjectAttachment[]>({
    request: async () => listOf(await call(attachmentApi.getAttachmentList, {projectId})),
    defaultData: none,
    trigger: [projectId],
    onError: tellFailure,
  });
  const list = <AttachmentList attachmentList={data} />;
  if (useCard) {
    return (
      data.length > 0 && (
        <CollapseCard title="相关文档" style={looks.card}>
          {list}
        </CollapseCard>
      )
    );
  }
  return (
    <LoadState {...state} isEmpty={data.length === 0}>
      <ScrollView style={looks.panel} contentContainerStyle={looks.content}>
        {list}
      </ScrollView>
    </LoadState>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {marginBottom: 10},
    // As high as what it holds, up to the whole page.
    panel: {
      flexGrow: 0,
      margin: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    content: {paddingHorizontal: theme.padding_md},
  });
