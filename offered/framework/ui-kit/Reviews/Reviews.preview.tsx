import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { images } from '@offered/framework/ui-kit/images/images';
import { ReviewItem } from './ReviewItem';
import { ReviewsList } from './ReviewsList';
import { ReviewsSummary } from './ReviewsSummary';
import { sampleReview } from './sampleReview';

export default () => (
  <ComponentPreview name="Reviews">
    <Reviews />
  </ComponentPreview>
);

const LONG = 'リネンのやわらかな風合いが気に入りました。洗濯してもしわが気になりません。'.repeat(10);

function Reviews() {
  const { mutedColor, textColor, borderColor, palette } = useBackground();
  const text = { color: textColor };
  const stars = { emptyColor: borderColor, itemColor: textColor };
  const styleProps = {
    helpfulStyle: { color: mutedColor },
    recommendedStyle: text,
    syndicatedLabelStyle: { color: mutedColor },
    titleStyle: text,
    userStyle: { color: mutedColor },
    verifiedStyle: { color: palette.primary },
  };
  const moreTextProps = { textMoreLessStyle: { color: palette.primary, marginTop: 5 }, textStyle: text };
  return (
    <>
      <Sample name="ReviewsSummary">
        <ReviewsSummary
          averageStyle={text}
          count={128}
          countStyle={{ color: mutedColor }}
          recommend={85}
          recommendStyle={text}
          reviewIndicatorProps={stars}
          value={4.16}
        />
      </Sample>
      <Sample name="ReviewItem, with all options">
        <ReviewItem
          buttonProps={{ palette }}
          indicateSyndicated
          isSyndicated
          moreTextProps={moreTextProps}
          onHelpful={() => undefined}
          onNotHelpful={() => undefined}
          reviewIndicatorProps={stars}
          syndicationSource={{
            LogoImageUrl: sampleImage('#d7dfe0', { height: 24, width: 24 }).uri,
            Name: 'Corla Outlet',
          }}
          verifiedImage={images.check}
          verifiedImageStyle={{ height: 12, tintColor: palette.primary, width: 12 }}
          {...sampleReview}
          {...styleProps}
        />
      </Sample>
      <Sample name="ReviewsList">
        <ReviewsList
          moreTextProps={moreTextProps}
          reviewIndicatorProps={stars}
          reviews={[
            { rating: 5, text: LONG, title: 'とても着心地がいい', user: { name: '由紀' } },
            { isRecommended: false, rating: 2, title: 'Too wide for me' },
          ]}
          reviewStyle={styleProps}
        />
      </Sample>
    </>
  );
}
