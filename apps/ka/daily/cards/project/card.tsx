import {lazyPage} from '@library/core/navigation';
import type {ProjectRecord} from '../../../projects/record';
import {getEnumLabel} from '../../../text/enums';
import {cardHtml} from '../cardHtml';
import type {CardRenderOptions, DailyReportCardDefinition} from '../DailyReportCard';
import {html} from '../html';
import {rightIconHtml} from '../icons';
import {NON_DISPLAY_LABEL} from '../values';
import {ProjectIcon} from './ProjectIcon';

export function renderProjectCardHtml(
  {name, specialTag, showStatus}: Partial<ProjectRecord>,
  {planningEnums, isDisable = false}: CardRenderOptions,
) {
  const special = getEnumLabel(planningEnums['SPECIAL_TAG'], specialTag);
  const stage = getEnumLabel(planningEnums['PROJECT_SHOW_STATUS'], showStatus);
  return cardHtml(
    {
      title: '项目',
      buttons: html`<div class="card-header-btn" id="switchProject">切换项目</div>`,
      body: html`<div class="pipeline-info-item pipeline-info-name-item">
          ${name ? html`<span class="pipeline-name" id="toProjectDetail">${name}</span>` : NON_DISPLAY_LABEL}
          ${rightIconHtml}
        </div>
        <div class="pipeline-info-item">
          <span class="field-label">所属专项：</span>
          <span class="field-value">${special || NON_DISPLAY_LABEL}</span>
          <span class="field-label pipeline-stage">项目阶段：</span>
          <span class="field-value flex1">${stage || NON_DISPLAY_LABEL}</span>
        </div>`,
    },
    isDisable,
  );
}

/** A special project that the writer has worked on. */
export const projectCard: DailyReportCardDefinition = {
  placeholder: '请填写项目中相关客户跟进进度',
  toolBar: {name: '关联项目', icon: <ProjectIcon />, authCode: 'CAN_ADD_PROJECT_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).ProjectCardContainer),
  render: renderProjectCardHtml,
};
