#pragma once

// One frame of the game, in this order:
//   Answers, Scenes, Sounds, Input, Taps;
//   per due physics step: OnStart of what is new, OnPhysicsStep, Solve, Contacts, StepTweens, routines waiting for the
//   step; OnStart, OnFrame, routines, Tweens, Animation, OnLateFrame; what was destroyed goes; Layout, Draw, routines
//   waiting for the end of the frame; Save.
class Loop {
 public:
  enum class Phase {
    Answers,
    Scenes,
    Sounds,
    Input,
    Taps,
    Solve,
    Contacts,
    StepTweens,
    Tweens,
    Animation,
    Layout,
    Draw,
    Save,
    Count
  };
  // Each of them is done by one part of the runtime, which says so itself: const bool hooked =
  // Loop::Hook(Loop::Phase::Solve, &Step);
  static bool Hook(Phase phase, void (*work)());

  // Plays one frame that took so many real seconds.
  static void Frame(float realSeconds);

 private:
  static void PhysicsStep();
};
