import {Placeholder} from 'vantel';
import type {ReactNode} from 'react';
import {TEMPLATE_TYPE} from '../../content/codes';
import {ImageMaterialContent, type MaterialContentProps} from './content/ImageMaterialContent';
import {LandingPageContent} from './content/LandingPageContent';
import {VideoMaterialContent} from './content/VideoMaterialContent';

const landingUrlOf = ({materialDetail}: MaterialContentProps) =>
  materialDetail.businessExtraJsonObject?.businessH5LandingUrl ?? '';

const templates: Readonly<Record<number, (props: MaterialContentProps) => ReactNode>> = {
  [TEMPLATE_TYPE.VIDEO]: VideoMaterialContent,
  [TEMPLATE_TYPE.VIDEO_PLUS_IMAGE]: VideoMaterialContent,
  [TEMPLATE_TYPE.IMAGE]: ImageMaterialContent,
  [TEMPLATE_TYPE.LANDING_PAGE]: props => <LandingPageContent source={landingUrlOf(props)} />,
};

/** For materials whose template isn't known. */
function OtherContent(props: MaterialContentProps) {
  const source = landingUrlOf(props);
  return source ? <LandingPageContent source={source} /> : <Placeholder title="暂无内容" />;
}

/** The content of a material, drawn by its template. */
export function MaterialContent(props: MaterialContentProps) {
  const Content = templates[props.materialDetail.containerTemplate ?? -1] ?? OtherContent;
  return <Content {...props} />;
}
