/*
 * Sets up the Funny Quiz by giving the shared frame a StoryBoard that wears the funnyQuiz skin,
 * with its own colours, steps and example.
 */
import { Brain2Frame } from '../frame/Brain2Frame';
import type { BrainBoardProps } from '../frame/brainBoard';
import { funnyQuiz } from './funnyQuiz';
import { StoryBoard } from './StoryBoard';
import { StoryExample } from './StoryExample';

const STEPS = [
  { icon: '🤪', text: '5 fast, hilarious questions about Indian college, memes, and campus life.' },
  { icon: '🔥', text: 'Tap the best response. Faster answers with high streaks earn maximum points.' },
  { icon: '🏆', text: 'Score 3+ to protect your daily streak and earn legendary campus titles.' },
];
/**
 * Best first, six labels for five questions, since none right counts too.
 */
const STARS = ['5★', '4★', '3★', '2★', '1★', '0★'];

/**
 * Binds the skin once, outside the render; an inline component here would be remounted whenever
 * FunnyQuiz renders.
 */
const Board = (props: BrainBoardProps) => <StoryBoard skin={funnyQuiz} {...props} />;

export const FunnyQuiz = () => (
  <Brain2Frame
    game="funny-quiz"
    Board={Board}
    accent="#FFC21A"
    tint="#FFF8E1"
    levels={false}
    buckets={STARS}
    steps={STEPS}
    example={<StoryExample asked="Viva Examiner: “Yeh circuit kya karta hai?”" answer="All of the above, emits smoke 🔥" />}
  />
);
