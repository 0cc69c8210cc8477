/*
 * Loads the day's questions for one quiz and shows a loading view until they arrive, then the
 * board inside the daily frame.
 */
import { useEffect, useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { PinLoading } from '../pins/PinLoading';
import { QuizBoard } from './QuizBoard';
import { type QuizId, type QuizSet, QUIZZES } from './quizzes';

export function DailyQuiz({ game }: { game: QuizId }) {
  const { emoji, accent, tint, howTo, load } = QUIZZES[game];
  // Kept from the first render, so a game played past midnight stays with the date it began on.
  const [{ key }] = useState(dailyToday);
  const [set, setSet] = useState<QuizSet>();
  const [failure, setFailure] = useState<Error>();
  useEffect(() => {
    // Set on cleanup, so a load that ends late no longer touches the state.
    let gone = false;
    load(key).then(
      (loaded) => !gone && setSet(loaded),
      (error: Error) => !gone && setFailure(error),
    );
    return () => {
      gone = true;
    };
  }, [load, key]);
  // A bank that could not be fetched: the game's error screen offers to try again.
  if (failure) throw failure;
  if (!set) return <PinLoading tint={tint} />;
  return (
    <DailyShell game={game} emoji={emoji} accent={accent} tint={tint} howTo={howTo} date={key} topic={set.topic}>
      {(api) => <QuizBoard game={game} questions={set.questions} api={api} />}
    </DailyShell>
  );
}
