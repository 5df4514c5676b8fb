#pragma once
#include <functional>
#include <optional>

#include "runtime/math/Color.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Ease.h"
#include "runtime/time/Path.h"
#include "runtime/time/Routine.h"

class Transform;
class TweenRun;
struct Curve;

// A change that goes on by itself over some time:
//   MoveTo(transform, place, 0.5f).Ease(Ease::OutBack).OnEnd([this] { Land(); });
// The handle copies like a number, and every call on one whose tween is over does nothing. Unless told otherwise a
// tween runs once, in game time, and ends gently. It ends without a word when what it changes is destroyed, but goes on
// when that is deactivated.
class Tween {
 public:
  enum Repeat { FromStart, BackAndForth, AddingUp };
  static constexpr int Endless = -1;

  Tween Ease(::Ease ease) const;
  Tween Ease(const Curve& curve) const;
  Tween Clock(::Clock clock) const;
  Tween Delay(float seconds) const;
  Tween Loops(int count, Repeat repeat = FromStart) const;
  // Its own speed; 0 holds it.
  Tween TimeScale(float scale) const;
  // Asked at each update; 0 or less kills it.
  Tween TimeScale(std::function<float()> scale) const;
  // It ends with its owner as well. For all whose functions use "this".
  Tween Owner(Ref<Object> owner) const;
  // Stays when it has ended, to be played again by Restart.
  Tween Keep() const;

  // One function each; a later one replaces it.
  Tween OnStart(std::function<void()> call) const;  // after the delay
  Tween OnUpdate(std::function<void()> call) const;
  Tween OnEnd(std::function<void()> call) const;   // at its end or by Complete, not when killed
  Tween OnPlay(std::function<void()> call) const;  // at the start, and when it goes on after a pause
  Tween OnPause(std::function<void()> call) const;
  std::function<void()> UpdateCall() const;

  void Play() const;
  void Pause() const;
  void Restart() const;   // with its delay
  void Kill() const;      // where it stands
  void Complete() const;  // at its last value

  bool IsActive() const;    // not over yet, or kept
  bool IsPlaying() const;   // neither paused nor over
  bool IsComplete() const;  // kept after its end
  float Elapsed() const;    // share of its whole time, loops included
  explicit operator bool() const { return IsActive(); }
  // co_await tween.End();  It is over too when the tween is killed.
  class Over;
  Over End() const;

  // Several in a row: Tween::Sequence().Append(a).Join(b).Wait(0.2f).Call(f)
  // Each part reads its start value when its turn comes. Loops always begin anew. Without an owner it ends when all
  // that its parts change is destroyed.
  static Tween Sequence();
  Tween Append(Tween part) const;
  Tween Join(Tween part) const;     // starts together with the one before
  Tween Wait(float seconds) const;  // below 0 the next part starts earlier
  Tween Call(std::function<void()> call) const;

  // Along a path only. A point's number when it is reached, 0 at the start:
  Tween OnPoint(std::function<void(int)> call) const;
  // The x axis looks ahead, turned by so many degrees.
  Tween FaceAlong(float turned = 0) const;

  // For other kinds of tweens: "show" gets the eased share of the change at each update. The target may be empty.
  static Tween Make(Ref<Object> target, float seconds, std::function<void(float)> show);

 private:
  friend class TweenRun;
  TweenRun* Run() const;
  template <class Change>
  Tween With(Change change) const;
  uint32_t slot = 0;
  uint32_t round = 0;
};

class Tween::Over : public ::Wait {
 public:
  explicit Over(Tween tween) : tween(tween) {}
  bool Begin() override { return IsOver(); }
  bool IsOver() override { return !tween.IsActive() || tween.IsComplete(); }

 private:
  Tween tween;
};
inline Tween::Over Tween::End() const { return Over(*this); }

// Calls a function later, never inside this call. It ends with its owner; without one it outlives all.
Tween CallAfter(float seconds, Clock clock, std::function<void()> call);
Tween CallAfter(float seconds, Clock clock, Ref<Object> owner, std::function<void()> call);

// Places, in the world or as the parent sees them. Those of one axis leave the others alone.
Tween MoveTo(Ref<Transform> what, Vector3 place, float seconds);
Tween MoveXTo(Ref<Transform> what, float x, float seconds);
Tween MoveYTo(Ref<Transform> what, float y, float seconds);
Tween MoveLocalTo(Ref<Transform> what, Vector3 place, float seconds);
Tween MoveLocalXTo(Ref<Transform> what, float x, float seconds);
Tween MoveLocalYTo(Ref<Transform> what, float y, float seconds);
// From where it stands, evenly fast.
Tween MoveAlong(Ref<Transform> what, PathShape shape, std::vector<Vector3> points, float seconds);

// Angles in degrees, the shortest way round. A single number is the angle about z; x and y then stay.
Tween RotateTo(Ref<Transform> what, Vector3 degrees, float seconds);
Tween RotateTo(Ref<Transform> what, float degrees, float seconds);
Tween RotateLocalTo(Ref<Transform> what, Vector3 degrees, float seconds);
Tween RotateLocalTo(Ref<Transform> what, float degrees, float seconds);
// By so many degrees about its own z axis, full turns included.
Tween Spin(Ref<Transform> what, float degrees, float seconds);

Tween ScaleTo(Ref<Transform> what, Vector3 scale, float seconds);
Tween ScaleTo(Ref<Transform> what, float scale, float seconds);

// Jolts around the present value, and back to it. The randomness is in degrees: 0 shakes along one line.
struct Shaking {
  int jolts = 10;  // a second
  float randomness = 90;
  bool fades = true;
};
Tween ShakePosition(Ref<Transform> what, Vector3 strength, float seconds, Shaking how = {});
Tween ShakeRotation(Ref<Transform> what, Vector3 degrees, float seconds, Shaking how = {});

// A blow that swings out, with so many swings a second. The elasticity, 0 to 1, says how far it swings to the other
// side.
Tween PunchPosition(Ref<Transform> what, Vector3 blow, float seconds, int swings = 10, float elasticity = 1);
Tween PunchRotation(Ref<Transform> what, Vector3 degrees, float seconds, int swings = 10, float elasticity = 1);
Tween PunchScale(Ref<Transform> what, Vector3 blow, float seconds, int swings = 10, float elasticity = 1);

namespace detail {
template <class T>
T Between(const T& from, const T& to, float share) {
  if constexpr (std::is_same_v<T, Color>)
    return Lerp(from, to, share);
  else
    return from + (to - from) * share;
}
template <class T>
using TweenNumber = std::conditional_t<std::is_arithmetic_v<T>, double, T>;
}  // namespace detail

// Hands on all values between two numbers, vectors or colours: TweenValue(0, gold, 1, [this](float value) {
// Show(value); }).Owner(this)
template <class T, class Set>
Tween TweenValue(T from, std::type_identity_t<T> to, float seconds, Set set) {
  using Value = detail::TweenNumber<T>;
  return Tween::Make(nullptr, seconds, [from = Value(from), to = Value(to), set](float share) mutable {
    set(detail::Between(from, to, share));
  });
}

// A field, from the value that it has when the tween begins: FieldTo(image, &Image::fill, 1, 0.5f)
template <class T, class Base, class Value>
Tween FieldTo(Ref<T> what, Value Base::*field, std::type_identity_t<Value> to, float seconds) {
  using Between = detail::TweenNumber<Value>;
  return Tween::Make(what, seconds,
                     [what, field, to = Between(to), from = std::optional<Between>()](float share) mutable {
                       if (!from) from = what.Get()->*field;
                       what.Get()->*field = static_cast<Value>(detail::Between(*from, to, share));
                     });
}

// Whatever has a colour: sprites, lines, texts, images.
template <class T>
Tween ColorTo(Ref<T> what, Color color, float seconds) {
  return FieldTo(what, &T::color, color, seconds);
}

// Its alpha alone, be it part of a colour or a value of its own.
template <class T>
Tween FadeTo(Ref<T> what, float alpha, float seconds) {
  if constexpr (requires { what->alpha; })
    return FieldTo(what, &T::alpha, alpha, seconds);
  else
    return Tween::Make(what, seconds, [what, alpha, from = std::optional<float>()](float share) mutable {
      Color& color = what.Get()->color;
      if (!from) from = color.a;
      color.a = detail::Between(*from, alpha, share);
    });
}
