import {PosterImage, type PosterUser} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {FadingOut, LongPicture} from '../../cases/share/LongPicture';
import {ProposalBanner} from '../ProposalBanner';

/** The rest is for who opens the proposal itself. */
const SHOWN_PAGES = 5;

export type ProposalLongPictureProps = {
  companyName: string;
  /** The pages of the proposal. */
  pictures: readonly string[];
  userInfo: PosterUser;
  /** It stands there without one of the pages. */
  onPageLost: () => void;
};

/** The beginning of a proposal as one long picture. */
export function ProposalLongPicture({companyName, pictures, userInfo, onPageLost}: ProposalLongPictureProps) {
  return (
    <LongPicture userInfo={userInfo} isProposal style={styles.ground}>
      <FadingOut>
        <ProposalBanner companyName={companyName} employeeName={userInfo.name} />
        {pictures.slice(0, SHOWN_PAGES).map((uri, at) => (
          <PosterImage
            key={`${at} ${uri}`}
            isOptional
            source={{uri}}
            style={styles.page}
            resizeMode="cover"
            onError={onPageLost}
          />
        ))}
      </FadingOut>
    </LongPicture>
  );
}

const styles = StyleSheet.create({
  ground: {backgroundColor: '#E9EDF2'},
  page: {width: '100%', aspectRatio: 16 / 9, marginTop: 8},
});
