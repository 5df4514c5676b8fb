#pragma once
#include "game/core/sound/PlaySoundSettings.h"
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

}  // namespace UI::FortuneWheelWindow
