#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/Component.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Projectile::Extensions {

// The sound of a projectile from its shot until it stops, and another while it rolls.
class ProjectileFlySound : public Component {
 public:
  PlaySoundSettings flyFx;
  bool loopFlySound = false;
  PlaySoundSettings groundedFx;  // may have no name
  float velocityTreshold = 3;    // any slower, it rolls in silence
  FIELDS(ProjectileFlySound, Component, flyFx, loopFlySound, groundedFx, velocityTreshold)

  void OnCreated() override;
  void OnFrame() override;

 private:
  void OnShot(Ref<BaseProjectile>) { Play(); }
  void OnGone(Ref<BaseProjectile>) { StopAll(); }
  void Play();
  void StopAll();
  bool IsRolling() const;

  Ref<BaseProjectile> projectile;
  bool isGroundedSoundPlaying = false;
  RoutineHandle delayer;
};

}  // namespace Logic::Projectile::Extensions
