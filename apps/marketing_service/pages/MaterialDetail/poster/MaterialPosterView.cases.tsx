import {learningMaterial} from '../../../material.sample';
import {getFooterImageParams} from '../../../share/materialShareUtils';
import {MaterialPosterView} from './MaterialPosterView';

const {title = '', contextType, coverImageUrl = ''} = learningMaterial();

export const withCode = () => (
  <MaterialPosterView
    title={title}
    contextType={contextType}
    coverImage={coverImageUrl}
    posterFooterInfo={getFooterImageParams({
      userInfo: {avatar: coverImageUrl, name: '王芳', position: '销售经理', company: 'Veltrane'},
      qrCodeUrl: 'https://pellumo.example/common/pages/h5Container/index',
      isMiniCodePageShare: false,
    })}
  />
);
