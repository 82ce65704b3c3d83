import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';

const questionData = {
  questionLabel: 'Which colour should come back?',
  answers: [{ label: 'Sand' }, { label: '藍色' }],
};
const inset = { paddingHorizontal: 16 };
/** Text on a dark background. */
const dark = { color: '#fff' };
const white = { backgroundColor: '#fff', borderColor: '#262727', borderWidth: 1 };

export default () => (
  <BlockPage
    blocks={{
      InteractiveLike: {
        private_type: 'InteractiveLike',
        likeData: { segmentationKey: 'likesLinen' },
        styles: { imageStylesSelected: { tintColor: '#c41230' }, outerContainerStyles: inset },
      },
      InteractiveShare: { private_type: 'InteractiveShare', sharedUrl: 'https://www.corla.test/linen' },
      'InteractiveShare: large, with its name': {
        private_type: 'InteractiveShare',
        sharedUrl: 'https://www.corla.test/linen',
        showLabel: true,
        styles: {
          imageStylesDefault: { tintColor: '#8a4b2a', width: '20' },
          labelStyles: { color: '#8a4b2a' },
        },
      },
      InteractivePoll: { private_type: 'InteractivePoll', questionData },
      'InteractivePoll: its answers in the editors’ style': {
        private_type: 'InteractivePoll',
        questionData: { ...questionData, answers: [...questionData.answers, { label: 'Rust' }] },
        styles: {
          answerStylesIdle: white,
          answerStylesTextIdle: { color: '#262727' },
          questionStyles: { fontSize: 18, fontWeight: '600' },
        },
      },
      InteractiveQuiz: {
        private_type: 'InteractiveQuiz',
        questionData: {
          questionLabel: 'What is linen made of?',
          answers: [{ label: 'Flax' }, { label: 'Cotton' }, { label: 'Hemp' }],
        },
        styles: {
          headerStyles: { backgroundColor: '#262727' },
          headerTextStyles: dark,
          quizContainerStyles: { backgroundColor: '#f4f1ec' },
        },
      },
      InteractiveCountdown: {
        private_type: 'InteractiveCountdown',
        endDate: Date.now() + 183_845_000,
        title: { value: 'The linen drop begins in' },
      },
      'InteractiveCountdown: more than a hundred days': {
        private_type: 'InteractiveCountdown',
        endDate: Date.now() + 12_000_000_000,
        title: { value: '次のドロップまで' },
      },
    }}
    name="Interactive blocks"
  />
);
