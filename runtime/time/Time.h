#pragma once

// The clocks, in seconds. Game time stands still in pause and slows down with the scale; real time never does.
struct Time {
  static inline double game = 0;  // since the start
  static inline double real = 0;
  static inline float frame = 0;  // length of this frame in game time; inside a physics step, the length of the step
  static inline float realFrame = 0;
  static inline float scale = 1;
  static inline float step = 0.02f;   // of physics
  static inline float sinceStep = 0;  // game time that no step has covered yet
  static inline int frames = 0;       // begun so far
  static inline int steps = 0;        // solved so far
  static inline int frameEnds = 0;    // drawn so far
};
