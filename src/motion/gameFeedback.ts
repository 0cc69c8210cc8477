/** Small effects that games put around their own views. */
export { Burst } from './feedback/Burst';
export { ComboPraise as ComboBanner } from './feedback/ComboPraise';
export { Flash } from './feedback/Flash';
export { FlyText } from './feedback/FlyText';
export { OptionFx } from './feedback/OptionFx';
export { PopText } from './feedback/PopText';
export { Ring } from './feedback/Ring';
export { RoundIn } from './feedback/RoundIn';
export { SquashPop } from './feedback/SquashPop';
export { WinHero } from './feedback/WinHero';
export { comboWord } from './feedback/comboWord';
export { popEnter, popEnterAt, popInAt, roundIn, roundInCalm } from './feedback/entrances';
export { type OptionState, optionState } from './feedback/optionState';
export { answerSpring as jSpring } from './springs';
export { useHitShake } from './feedback/useHitShake';
export { useScreenShake } from './feedback/useScreenShake';
export { useSquashPop } from './feedback/useSquashPop';
