/*
 * Sets up Desi Riddles by giving the shared frame a StoryBoard that wears the desiRiddles skin,
 * with its own colours, steps and example.
 */
import { Brain2Frame } from '../frame/Brain2Frame';
import type { BrainBoardProps } from '../frame/brainBoard';
import { desiRiddles } from './desiRiddles';
import { StoryBoard } from './StoryBoard';
import { StoryExample } from './StoryExample';

const STEPS = [
  { icon: '🤔', text: '4 witty Hinglish paheliyan with funny everyday punchlines.' },
  { icon: '👆', text: 'Read carefully. Tap the object you think it is.' },
  { icon: '💡', text: 'Stuck? Tap the hint (costs a tiny point deduction).' },
];
/**
 * Indexed by the skin's bucket, which is 0 for four right and 4 for none.
 */
const STARS = ['4★', '3★', '2★', '1★', '0★'];

/**
 * A fixed component type, so a render of the frame doesn't mount the board afresh and drop its
 * state.
 */
const Board = (props: BrainBoardProps) => <StoryBoard skin={desiRiddles} {...props} />;

export const DesiRiddles = () => (
  <Brain2Frame
    game="desi-riddles"
    Board={Board}
    accent="#FF9A3D"
    tint="#FFF1E2"
    levels={false}
    buckets={STARS}
    steps={STEPS}
    example={<StoryExample asked="Garam chai mein doobta hai par tairna nahi aata?" answer="Parle-G Biscuit 🍪" />}
  />
);
