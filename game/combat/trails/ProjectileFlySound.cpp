/*
 * Starts and stops two separate sounds by following the events and the motion of a projectile. The
 * flight sound begins with the shot or on coming unstuck, and ends when the projectile sticks,
 * returns or is destroyed. The rolling sound is found by polling: OnFrame compares IsRolling with
 * the last known state and acts only when the two differ.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/object/Component.h"
#include "runtime/physics/colliders/Collider.h"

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

void ProjectileFlySound::OnCreated() {
  projectile = Get<BaseProjectile>();
  projectile->BaseShot.Add(this, &ProjectileFlySound::OnShot);
  projectile->BaseReturned.Add(this, &ProjectileFlySound::OnGone);
  projectile->BaseDestroyed.Add(this, &ProjectileFlySound::OnGone);
  // Only some projectiles can stick, so the interface is looked for at run time, and the others go
  // without these two events.
  if (auto* sticking = dynamic_cast<IStuckProjectile*>(projectile.Get())) {
    sticking->Stuck.Add(this, &ProjectileFlySound::StopAll);
    sticking->Unstuck.Add(this, &ProjectileFlySound::Play);
  }
}

void ProjectileFlySound::Play() {
  if (flyFx.soundName.empty()) return;
  // A loop is started under this component's Id, and StopAll must pass the same Id to end it. A
  // single sound is played and stopped without one.
  loopFlySound ? SoundsManager::PlayLoop(flyFx, Id()) : SoundsManager::PlaySound(flyFx);
}

void ProjectileFlySound::StopAll() {
  loopFlySound ? SoundsManager::StopSound(flyFx, Id()) : SoundsManager::StopSound(flyFx);
  SoundsManager::StopSound(groundedFx, Id());
}

// The rolling sound outlasts a hop.
void ProjectileFlySound::OnFrame() {
  if (groundedFx.soundName.empty() || IsRolling() == isGroundedSoundPlaying) return;
  isGroundedSoundPlaying = !isGroundedSoundPlaying;
  // A pending stop has to go before the loop starts again. If the ball lands 0.1 seconds after a
  // hop began, the old stop would otherwise cut the new sound 0.15 seconds later.
  StopAndNullify(delayer);
  if (isGroundedSoundPlaying) return SoundsManager::PlayLoop(groundedFx, Id());
  delayer = InvokeDelayed(this, 0.25f, [this] { SoundsManager::StopSound(groundedFx, Id()); });
}

bool ProjectileFlySound::IsRolling() const {
  // The cheap checks come before the walk over the contacts. A speed equal to the threshold still
  // counts as rolling.
  if (!projectile->physicCollider || !projectile->GetBody() ||
      projectile->GetBody()->Velocity().Length() < velocityTreshold)
    return false;
  return std::ranges::any_of(projectile->physicCollider->Contacts(), [](const Contact& contact) {
    return contact.other &&
           (contact.other->object.HasTag(::Tags::Ground) || contact.other->object.HasTag(::Tags::Platform));
  });
}

}  // namespace Logic::Projectile::Extensions
