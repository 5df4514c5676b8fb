#include "runtime/time/Ease.h"

#include "runtime/math/Numbers.h"

namespace {
float Falling(float time) {
  constexpr float gravity = 7.5625f, first = 1 / 2.75f;
  if (time < first) return gravity * time * time;
  // Three rebounds, each half as long as the one before.
  float middle = time < 2 * first ? 1.5f : time < 2.5f * first ? 2.25f : 2.625f;
  float height = time < 2 * first ? 0.75f : time < 2.5f * first ? 0.9375f : 0.984375f;
  time -= middle * first;
  return gravity * time * time + height;
}

float SineIn(float time) { return 1 - std::cos(time * Pi / 2); }
float QuadIn(float time) { return time * time; }
float CubicIn(float time) { return time * time * time; }
float QuartIn(float time) { return QuadIn(time) * QuadIn(time); }
float QuintIn(float time) { return QuadIn(time) * CubicIn(time); }
float ExpoIn(float time) { return time <= 0 ? 0 : std::exp2(10 * (time - 1)); }
float CircIn(float time) { return 1 - std::sqrt(1 - time * time); }
float ElasticIn(float time) {
  return time <= 0 || time >= 1 ? time : -std::exp2(10 * (time - 1)) * std::sin((time - 1.075f) * 2 * Pi / 0.3f);
}
float BackIn(float time) { return time * time * (2.70158f * time - 1.70158f); }
float BounceIn(float time) { return 1 - Falling(1 - time); }

// As the enumeration has them, each with an In, an Out and an InOut.
constexpr float (*families[])(float) = {SineIn, QuadIn, CubicIn,   QuartIn, QuintIn,
                                        ExpoIn, CircIn, ElasticIn, BackIn,  BounceIn};
}  // namespace

float Eased(Ease ease, float time) {
  time = Clamp01(time);
  if (ease == Ease::Linear) return time;
  int index = static_cast<int>(ease) - 1;
  auto in = families[index / 3];
  if (index % 3 == 0) return in(time);
  if (index % 3 == 1) return 1 - in(1 - time);
  return time < 0.5f ? in(2 * time) / 2 : 1 - in(2 - 2 * time) / 2;
}
