/*
 * Advances the enabled animators once a frame, in the loop's animation phase. An update moves the
 * layers on and gathers the events they passed, mixes and writes the pose, carries the object
 * along if it walks, and calls the events last, when the new pose stands. Whatever goes through
 * LayerAt and ParameterAt calls Prepare first, so that a new controller or a deactivation is taken
 * in before layers or parameter values are read or changed.
 */
#include "runtime/animation/Animator.h"

#include "runtime/Log.h"
#include "runtime/animation/AnimatorLayer.h"
#include "runtime/animation/AnimatorPose.h"
#include "runtime/animation/MissedParameters.h"
#include "runtime/time/Loop.h"

namespace {
std::vector<Ref<Animator>> animators;
const bool hookedAnimation = Loop::Hook(Loop::Phase::Animation, &Animator::UpdateAll);

// How far a clip has carried its object after so many of its lengths.
Vector2 Walked(const AnimationClip& clip, double time) {
  // With walkX ending at 2, a looping clip at 2.5 has carried the object 2 * 2 plus walkX at half
  // its length. One that doesn't loop stays at its end from 1 on.
  double loops = clip.loops ? std::floor(time) : 0;
  float seconds = static_cast<float>(std::clamp(time - loops, 0.0, 1.0)) * clip.length;
  return Vector2{clip.walkX.At(clip.length), clip.walkY.At(clip.length)} * static_cast<float>(loops) +
         Vector2{clip.walkX.At(seconds), clip.walkY.At(seconds)};
}

// Taken between totals, so that passing a loop's end from 0.9 to 1.1 gives a small step on and no
// jump back to the start.
Vector2 Step(const AnimatorLayer& layer, const AnimatorLayer::Playing& playing) {
  AnimationClip* clip = layer.ClipOf(playing);
  return clip ? Walked(*clip, playing.time) - Walked(*clip, playing.before) : Vector2{};
}
}  // namespace

Animator::Animator() = default;
Animator::~Animator() = default;

void Animator::OnEnabled() {
  // Switched off and on between two updates, it is still in the list; a second entry would update
  // it twice a frame.
  if (!listed) animators.push_back(*this);
  listed = true;
}

void Animator::UpdateAll() {
  // Events may switch others on: those have their turn in the next frame.
  size_t count = animators.size();
  // By index, for an update may lengthen the list and move its storage.
  for (size_t i = 0; i < count; i++)
    if (Animator* animator = animators[i].Get(); animator && animator->IsActive())
      Guarded("animation", [&] { animator->Update(); });
  std::erase_if(animators, [](const Ref<Animator>& animator) {
    if (animator && animator->IsActive()) return false;
    if (animator) animator->listed = false;
    return true;
  });
}

void Animator::Prepare() {
  // A deactivation shows as a changed count, so one that began and ended between two calls is
  // noticed too.
  bool forgets = deactivations != object.Deactivations() && !keepsState;
  deactivations = object.Deactivations();
  if (prepared == controller && !forgets) return;
  if (pose && forgets) pose->LetGo();
  prepared = controller;
  layers.clear();
  parameters.clear();
  if (!controller) return;
  for (const AnimationController::Parameter& parameter : controller->parameters) parameters.push_back(parameter.value);
  for (size_t i = 0; i < controller->layers.size(); i++) layers.emplace_back(*controller, i);
}

void Animator::Update() {
  Prepare();
  double seconds = (clock == ::Clock::Real ? Time::realFrame : Time::frame) * speed;
  std::vector<AnimationClip::Event> due;
  for (AnimatorLayer& layer : layers) layer.Update(seconds, parameters, due);

  if (!pose) pose = std::make_shared<AnimatorPose>(object);
  // A second owner keeps the pose alive if Write leads to Rebind, which drops the member.
  std::shared_ptr<AnimatorPose> written = pose;
  for (const AnimatorLayer& layer : layers)
    written->Mix(layer.ClipOf(layer.now), layer.now.time, layer.ClipOf(layer.next), layer.next.time, layer.blend,
                 layer.weight);
  written->Write();

  if (walks && !layers.empty()) {
    const AnimatorLayer& legs = layers.front();
    Vector3 step = Lerp(Step(legs, legs.now), Step(legs, legs.next), legs.blend);
    // The clip walks in the object's own axes and size, while the position is in its parent's.
    transform.SetLocalPosition(transform.LocalPosition() + transform.LocalRotation() * (step * transform.LocalScale()));
  }
  // These events are copies, so a call may rebind this animator; one that deactivates the object
  // silences the rest.
  for (const AnimationClip::Event& event : due)
    if (object.IsActive()) Call(event);
}

void Animator::Call(const AnimationClip::Event& event) {
  OperationValue value = static_cast<double>(event.value);
  if (!event.text.empty()) value = event.text;
  bool heard = false;
  Ref<Transform> called = event.object.empty() ? Ref(transform) : transform.Find(event.object);
  std::vector<Component*> components = called ? called->object.Components() : std::vector<Component*>();
  for (Component* component : components)
    Guarded("animation event", [&] { heard |= CallOperation(*component, event.call, value); });
  if (!heard) Log::Error("animation of '" + Name() + "': nothing there answers to '" + event.call + "'");
}

AnimatorLayer* Animator::LayerAt(int layer) {
  Prepare();
  return layer >= 0 && layer < static_cast<int>(layers.size()) ? &layers[static_cast<size_t>(layer)] : nullptr;
}

float* Animator::ParameterAt(std::string_view name) {
  Prepare();
  int index = controller ? controller->FindParameter(name) : -1;
  return index >= 0 ? &parameters[static_cast<size_t>(index)] : nullptr;
}

void Animator::Play(int state, int layer, std::optional<float> time) {
  AnimatorLayer* played = LayerAt(layer);
  if (!played) return;
  // An unknown state is ignored, but 0 passes on -1, which stands for the present one: Play("", 0,
  // 0.5) jumps to its middle.
  int index = played->Plan().Find(state);
  if (index >= 0 || state == 0) played->Play(index, time);
}

void Animator::Set(std::string_view parameter, float value) {
  if (float* known = ParameterAt(parameter))
    *known = value;
  else if (!parameterMissed.IsEmpty())
    parameterMissed(*this, parameter);
}
float Animator::Value(std::string_view parameter) {
  float* known = ParameterAt(parameter);
  return known ? *known : 0;
}
bool Animator::Has(std::string_view parameter, AnimationController::Kind kind) {
  int index = controller ? controller->FindParameter(parameter) : -1;
  return index >= 0 && controller->parameters[static_cast<size_t>(index)].kind == kind;
}

std::string Animator::State(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played && played->State() ? played->State()->name : "";
}
std::string Animator::NextState(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played && played->NextState() ? played->NextState()->name : "";
}
bool Animator::HasState(int state, int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played && played->Plan().Find(state) >= 0;
}
float Animator::Progress(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played ? static_cast<float>(played->now.time) : 0;
}
float Animator::StateLength(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  if (!played || !played->State()) return 0;
  AnimationClip* clip = played->ClipOf(played->now);
  // A clip of 2 seconds at speed -0.5 takes 4; a state without a clip counts as 1 second long.
  return (clip ? clip->length : 1) / std::fabs(played->State()->speed);
}
Ref<AnimationClip> Animator::Clip(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played ? played->ClipOf(played->now) : nullptr;
}

float Animator::Weight(int layer) {
  AnimatorLayer* played = LayerAt(layer);
  return played ? played->weight : 0;
}
void Animator::SetWeight(int layer, float weight) {
  if (AnimatorLayer* played = LayerAt(layer)) played->weight = weight;
}

void Animator::Rebind() {
  if (std::shared_ptr<AnimatorPose> old = std::exchange(pose, nullptr)) old->Rest();
  // Prepare returns early for an unchanged controller; emptying this makes it build layers and
  // parameters anew. The pose follows in the next update.
  prepared = nullptr;
  Prepare();
}
