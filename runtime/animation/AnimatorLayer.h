#pragma once
#include "runtime/animation/AnimationController.h"

// One layer of an animator at work: which state it plays, and where in it.
class AnimatorLayer {
 public:
  struct Playing {
    int state = -1;
    double time = 0;    // in lengths of the state
    double before = 0;  // an update ago
    bool fresh = true;  // what lies at its very start has not been called yet
  };

  AnimatorLayer(const AnimationController& controller, size_t index);

  void Play(int state, std::optional<float> time);
  void Update(double seconds, std::vector<float>& parameters, std::vector<AnimationClip::Event>& due);

  const AnimationController::State* State() const { return StateOf(now); }
  const AnimationController::State* NextState() const { return StateOf(next); }
  AnimationClip* ClipOf(const Playing& playing) const;
  const AnimationController::Layer& Plan() const { return controller->layers[index]; }

  Playing now, next;
  float blend = 0;  // share of the next state
  float weight;

 private:
  const AnimationController::State* StateOf(const Playing& playing) const;
  void Advance(Playing& playing, double seconds, const std::vector<float>& parameters,
               std::vector<AnimationClip::Event>& due) const;
  void Enter(Playing entered);
  void Leave(std::vector<float>& parameters);
  bool Fits(const AnimationController::Transition& transition, const std::vector<float>& parameters) const;

  const AnimationController* controller;
  size_t index;
  float blendSeconds = 0;
  std::optional<Playing> wanted;
};
