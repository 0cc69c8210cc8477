/*
 * Sets up Sprint Chaos by giving the shared frame a StoryBoard that wears the sprintChaos skin,
 * with its own colours, steps and example.
 */
import { Brain2Frame } from '../frame/Brain2Frame';
import type { BrainBoardProps } from '../frame/brainBoard';
import { sprintChaos } from './sprintChaos';
import { StoryBoard } from './StoryBoard';
import { StoryExample } from './StoryExample';

const STEPS = [
  { icon: '📦', text: 'Navigate 5 critical software engineering & sprint delivery dilemmas.' },
  { icon: '🧘', text: 'Protect code quality, prevent scope creep, and keep your engineering team sane.' },
  { icon: '🚀', text: 'Ship 3+ successful decisions to complete the sprint and claim XP.' },
];
/**
 * Runs from five right down to none; the order carries the meaning, so a new label can't simply go
 * at the end.
 */
const STARS = ['5★', '4★', '3★', '2★', '1★', '0★'];

/**
 * Stays at module level so that React sees the same type each time and keeps the board's state.
 */
const Board = (props: BrainBoardProps) => <StoryBoard skin={sprintChaos} {...props} />;

export const SprintChaos = () => (
  <Brain2Frame
    game="sprint-chaos"
    Board={Board}
    accent="#4FB4FF"
    tint="#EAF5FF"
    levels={false}
    buckets={STARS}
    steps={STEPS}
    example={<StoryExample asked="Junior Dev: “Quick 1-line merge at 4:55 PM Friday?”" answer="Block release until Monday morning staging 🛡️" />}
  />
);
