import {PosterImage, type PosterUser} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {FadingOut, LongPicture} from '../../cases/share/LongPicture';
import {ProposalBanner} from '../ProposalBanner';

/** The other pages are only in the proposal itself. */
const SHOWN_PAGES = 5;

export type ProposalLongPictureProps = {
  companyName: string;
  /** The addresses of the proposal's pages. */
  pictures: readonly string[];
  userInfo: PosterUser;
  /** Called when one of the pages is missing in the picture. */
  onPageLost: () => void;
};

/** The first pages of a proposal as one long picture. */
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
