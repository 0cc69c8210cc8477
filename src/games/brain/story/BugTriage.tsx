/*
 * Sets up the Bug Triage game by giving the shared frame a StoryBoard that wears the bugTriage
 * skin, along with the colours, steps and example.
 */
import { Brain2Frame } from '../frame/Brain2Frame';
import type { BrainBoardProps } from '../frame/brainBoard';
import { bugTriage } from './bugTriage';
import { StoryBoard } from './StoryBoard';
import { StoryExample } from './StoryExample';

const STEPS = [
  { icon: '🧪', text: 'Triage 5 critical software testing & QA incident tickets.' },
  { icon: '🔍', text: 'Classify severities, spot boundary edge cases, and catch race conditions.' },
  { icon: '🎯', text: 'Score 3+ accurate triage verdicts to pass the QA release gate.' },
];
/**
 * Best first, one label for each count of right answers from five down to none.
 */
const STARS = ['5★', '4★', '3★', '2★', '1★', '0★'];

/**
 * Kept outside the component: made anew on each render it would be a new type to React, and the
 * board would lose its state.
 */
const Board = (props: BrainBoardProps) => <StoryBoard skin={bugTriage} {...props} />;

export const BugTriage = () => (
  <Brain2Frame
    game="bug-triage"
    Board={Board}
    accent="#B98BFF"
    tint="#F5EEFF"
    levels={false}
    buckets={STARS}
    steps={STEPS}
    example={<StoryExample asked="Payment button throws 500 error & drops cart?" answer="P0 / Sev-1 Blocker Incident 🚨" />}
  />
);
