#pragma once

// One frame of the game, in this order:
//   Input, then per due physics step: OnStart of what is new, OnPhysicsStep, Solve, Contacts, routines waiting for the step;
//   then OnStart, OnFrame, routines, Tweens, Animation, OnLateFrame; what was destroyed goes; Draw; routines waiting for the end of the frame.
class Loop {
 public:
  enum class Phase { Input, Solve, Contacts, Tweens, Animation, BeforeDestruction, Draw, Count };
  // The parts of the runtime name here what they do in a frame: static const bool hooked = Loop::Hook(Loop::Phase::Solve, &Step);
  static bool Hook(Phase phase, void (*work)());

  // Plays one frame that took so many real seconds.
  static void Frame(float realSeconds);

 private:
  static void PhysicsStep();
};
