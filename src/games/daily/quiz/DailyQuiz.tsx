import { useEffect, useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { PinLoading } from '../pins/PinLoading';
import type { Question } from './dailyQuestions';
import { QuizBoard } from './QuizBoard';
import { type QuizId, QUIZZES } from './quizzes';

export function DailyQuiz({ game }: { game: QuizId }) {
  const { emoji, accent, tint, howTo, load } = QUIZZES[game];
  const [{ key }] = useState(dailyToday);
  const [questions, setQuestions] = useState<Question[]>();
  const [failure, setFailure] = useState<Error>();
  useEffect(() => {
    let gone = false;
    load(key).then(
      (set) => !gone && setQuestions(set),
      (error: Error) => !gone && setFailure(error),
    );
    return () => {
      gone = true;
    };
  }, [load, key]);
  // A bank that could not be fetched: the game's error screen offers to try again.
  if (failure) throw failure;
  if (!questions) return <PinLoading tint={tint} />;
  return (
    <DailyShell game={game} emoji={emoji} accent={accent} tint={tint} howTo={howTo} date={key}>
      {(api) => <QuizBoard game={game} questions={questions} api={api} />}
    </DailyShell>
  );
}
