export * from './media';
export * from './requests';
export * from './stored';
export * from './workoutPosts';
