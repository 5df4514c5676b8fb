#pragma once
#include "runtime/animation/AnimationController.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Clock.h"

class AnimatorLayer;
class AnimatorPose;

// Plays the states of a controller on its object and all below it. What it is told takes effect in the animation of the
// same frame; what it answers is what was last shown. Switched off it keeps the pose. Deactivation sets it back to the
// first state.
class Animator : public Component {
 public:
  Ref<AnimationController> controller;  // another one may be set at any time, and begins anew
  float speed = 1;                      // 0 holds the pose, below 0 it runs backwards
  bool walks = false;                   // the clips may carry the object along
  bool keepsState = false;              // through a deactivation
  Clock clock = Clock::Game;
  FIELDS(Animator, Component, controller, speed, walks, keepsState, clock)

  Animator();
  ~Animator() override;

  // A state by its name or its hash, "" being the present one. Without a time, one that plays already goes on; the time
  // is a share of the state's length.
  void Play(std::string_view state, int layer = 0, std::optional<float> time = {}) { Play(Hash(state), layer, time); }
  void Play(int state, int layer = 0, std::optional<float> time = {});
  static int Hash(std::string_view state) { return AnimationController::Hash(state); }

  // Truth values, numbers and triggers alike: Set("isIdle", true). Setting one that the controller doesn't have does
  // nothing.
  void Set(std::string_view parameter, float value);
  void Trigger(std::string_view parameter) { Set(parameter, 1); }
  float Value(std::string_view parameter);  // 0 when there is none
  bool Has(std::string_view parameter, AnimationController::Kind kind);

  std::string State(int layer = 0);      // "" when it plays none
  std::string NextState(int layer = 0);  // the one that it blends into; else ""
  bool IsPlaying(std::string_view state, int layer = 0) { return State(layer) == state || NextState(layer) == state; }
  bool HasState(std::string_view state, int layer = 0) { return HasState(Hash(state), layer); }
  bool HasState(int state, int layer = 0);
  float Progress(int layer = 0);  // shares of the state's length since its start: 2.5 is the middle of the third loop
  float StateLength(int layer = 0);  // in seconds, at the state's own speed
  Ref<AnimationClip> Clip(int layer = 0);
  int ClipCount(int layer = 0) { return Clip(layer) ? 1 : 0; }

  float Weight(int layer);
  void SetWeight(int layer, float weight);
  // Everything as it was at the start: pose, parameters and states. Finds its objects anew.
  void Rebind();

  void OnEnabled() override;
  static void UpdateAll();

 private:
  // Whatever is asked or told first learns of a new controller or a deactivation.
  void Prepare();
  // Null when there is none.
  AnimatorLayer* LayerAt(int layer);
  float* ParameterAt(std::string_view name);
  void Update();
  void Call(const AnimationClip::Event& event);

  // Made at first use, so that a copy costs little. What it shows or hides may call Rebind while it writes.
  std::shared_ptr<AnimatorPose> pose;
  std::vector<AnimatorLayer> layers;
  std::vector<float> parameters;
  Ref<AnimationController> prepared;
  int deactivations = 0;
  bool listed = false;
};
