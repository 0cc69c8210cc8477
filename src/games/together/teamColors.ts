/** Deep enough for white words. */
const COLORS = ['#B4540A', '#246507', '#10559C', '#692FB9', '#A6225F', '#0B6B66'];

export const teamColor = (team: number): string => COLORS[team % COLORS.length]!;
