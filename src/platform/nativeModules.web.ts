/**
 * Answers null for every name, as a native build does for a module it lacks.
 */
export const nativeModule = <Module extends object>(_name: string): Partial<Module> | null => null;
