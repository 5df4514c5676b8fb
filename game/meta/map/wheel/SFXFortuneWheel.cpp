#include "game/meta/map/wheel/SFXFortuneWheel.h"

#include <cmath>
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"

namespace UI::FortuneWheelWindow {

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
  lastAngle = holder->LocalAngle();
  quietPeriod.Kill();
  spin.OnUpdate([=, self = Ref(*this)] {
    if (self) self->Follow(holder->LocalAngle(), spin.Elapsed());
  });
}

void SFXFortuneWheel::Follow(float angle, float progress) {
  if (rotationDirection != Dir::Left && lastAngle < angle) lastAngle += 360;
  if (SectorAt(std::exchange(lastAngle, angle)) == SectorAt(angle) || quietPeriod) return;
  SoundsManager::PlaySound(spinSound);
  quietPeriod = CallAfter(sfxSpamTreshold.At(progress), Clock::Real, this, [] {});
}

int SFXFortuneWheel::SectorAt(float angle) const {
  return static_cast<int>(std::floor((angle + rotationOffset - upOffset) * static_cast<float>(sectorsCount) / 360));
}

}  // namespace UI::FortuneWheelWindow
