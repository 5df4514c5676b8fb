/*
 * Plays a tick during the wheel's spin by comparing the sector of the last angle with that of the
 * current one. The launch event hands over the tween and the turning transform, and OnLaunched
 * hooks Follow to the tween's updates. While the quietPeriod tween runs, crossings pass in
 * silence.
 */
#include <cmath>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/object/Transform.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class Hashtable;

namespace UI::FortuneWheelWindow {

// Ticks whenever a sector of the turning wheel passes the pointer, but not faster than the ear can follow.
class SFXFortuneWheel : public Component {
 public:
  INNER_ENUM(Dir, Left = 1, Right = -1)

  PlaySoundSettings spinSound;
  int sectorsCount = 8;
  Dir rotationDirection = Dir::Right;
  float rotationOffset = -10, upOffset = 0;
  Curve sfxSpamTreshold = Curve::Line(0.1f, 0.3f);  // the least seconds between two ticks, over the spin
  FIELDS(SFXFortuneWheel, Component, spinSound, sectorsCount, rotationDirection, rotationOffset, upOffset,
         sfxSpamTreshold)

  void Disable();
  void OnEnabled() override;
  void OnDisabled() override { Disable(); }

 private:
  void OnLaunched(const Hashtable& args);
  void Follow(float angle, float progress);
  int SectorAt(float angle) const;

  float lastAngle = 0;
  Tween quietPeriod;
};

void SFXFortuneWheel::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_WHEELFORTUNE_INNER_LAUNCHED, this, &Self::OnLaunched);
}

void SFXFortuneWheel::Disable() {
  EventManager::RemoveListener(GameEventType::ON_WHEELFORTUNE_INNER_LAUNCHED, this, &Self::OnLaunched);
}

void SFXFortuneWheel::OnLaunched(const Hashtable& args) {
  if (!args.Has("tween") || !args.Has("holder")) return;
  auto spin = args.Get<Tween>("tween");
  auto holder = args.Get<Ref<Transform>>("holder");
  // Starting from the present angle and without a leftover pause, the new spin does not depend on
  // how the last one ended.
  lastAngle = holder->LocalAngle();
  quietPeriod.Kill();
  spin.OnUpdate([=, self = Ref(*this)] {
    if (self) self->Follow(holder->LocalAngle(), spin.Elapsed());
  });
}

void SFXFortuneWheel::Follow(float angle, float progress) {
  // A falling angle that wraps seems to rise. From 2 to 358, lastAngle becomes 362; with the
  // default offsets and 8 sectors both 362 and 358 give sector 7, where a plain 2 would give -1
  // and a false tick.
  if (rotationDirection != Dir::Left && lastAngle < angle) lastAngle += 360;
  if (SectorAt(std::exchange(lastAngle, angle)) == SectorAt(angle) || quietPeriod) return;
  SoundsManager::PlaySound(spinSound);
  quietPeriod = CallAfter(sfxSpamTreshold.At(progress), Clock::Real, this, [] {});
}

int SFXFortuneWheel::SectorAt(float angle) const {
  // Rounding down, not towards zero, keeps the sectors around zero apart: by default an angle of 5
  // gives -0.11 and so -1, while 12 gives 0.04 and so 0.
  return static_cast<int>(std::floor((angle + rotationOffset - upOffset) * static_cast<float>(sectorsCount) / 360));
}

}  // namespace UI::FortuneWheelWindow
