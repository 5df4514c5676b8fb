/*
 * Runs a flying boss from spawn through roaming and a final ram to the blast that ends it. OnFrame
 * watches for the loss of its weapons, starts the ram and then looks for contact with the player;
 * DestinationAchieved covers a ram that arrives without one. bossIsStartRam marks the ram, and
 * roamingRect keeps the normal flight area until the next spawn puts it back. Its looping sounds
 * are keyed by name and object id, so they must be stopped with the same pair.
 */
#include "game/enemies/bosses/air/FlySawBoss.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"
#include "game/enemies/modules/pathfind/FlyInRect.h"
#include "game/level/LevelView.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void FlySawBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (Explosion) Explosion->InitExplosive(nullptr, ::GameSide::AI);
}

void FlySawBoss::SpawnWeapon() {
  BossMusic::Start();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
  Explosion->ResetExplosion();
  FlyWeaponGeneric::SpawnWeapon();
  // Catapults that are switched off are included, so that each one found below the boss has a
  // moving spoon again.
  for (const auto& catapult : GetAllBelow<UniversalWeapon::UniversalWeaponCatapult>(Inactive::Include))
    catapult->weaponSpoon->GetRigidbody()->SetKind(BodyKind::Dynamic);
  SoundsManager::PlayLoop(flySoundName, object.Id());
  SoundsManager::PlayLoop(sawIdleSoundName, object.Id(), {.volume = sawSoundVolume});
  // The flag is read and cleared in one step. The rectangle is put back only after a ram, because
  // before the first one roamingRect holds no saved area.
  if (std::exchange(bossIsStartRam, false)) Get<Pathfind::FlyInRect>()->AllowedRect = roamingRect;
  isOut = false;
}

void FlySawBoss::OnFrame() {
  FlyWeaponGeneric::OnFrame();
  if (Time::frame == 0 || isDestroyed) return;
  CheckTowerRam();
  // isDestroyed is tested again because CheckTowerRam may have ended the boss in this same frame.
  // That check stands above this line, so a ram still counts its contact after the game has ended.
  if (isDestroyed || !WeaponController()->IsWeaponEnabled || isGameEnded) return;
  CheckIsOut();
  if (!bossIsStartRam && CheckAllWeaponsDestroyed()) StartRam();
}

void FlySawBoss::CheckIsOut() {
  // isOut lets the event go out once per spawn; SpawnWeapon clears it.
  if (isOut || !BossEnd::HasComeIntoView(*this)) return;
  EventManager::bossHideffect(static_cast<int>(Entrance()));
  isOut = true;
}

void FlySawBoss::StartRam() {
  bossIsStartRam = true;
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
  Pathfind::FlyInRect& flight = *Get<Pathfind::FlyInRect>();
  Vector2 corner = LevelView::ToWorld({0, 0});
  // Both corners are the same point, which leaves the flight only the (0, 0) corner of the view to
  // go to. The swap must come before StartFlying, so that the new leg already uses it.
  roamingRect = std::exchange(flight.AllowedRect, Rect::Between(corner, corner));
  flight.StartFlying();
  for (const auto& saw : GetAllBelow<UniversalWeapon::UniversalWeaponSaw>())
    saw->weaponSaw->PartHit(nullptr, 10000, false, false);
}

void FlySawBoss::CheckTowerRam() {
  if (bossIsStartRam && BossEnd::HasTouchedPlayer(collisionDetectors)) DetonateExplosive(true);
}

// Arrivals while roaming are ignored. If the blast has already finished the boss, the
// WeaponDestroyed call returns at its own isDestroyed test.
void FlySawBoss::DestinationAchieved() {
  if (!bossIsStartRam || isDestroyed) return;
  DetonateExplosive(false);
  WeaponDestroyed();  // so far down its hull may be out of view, where nothing can hurt it
}

void FlySawBoss::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *Explosion, towerTouched); }

void FlySawBoss::PartDestroyed(bool isCritical) {
  auto saws = GetAllBelow<UniversalWeapon::UniversalWeaponSaw>();
  auto isOff = [](const auto& saw) { return saw->weaponSaw->IsDestroyed(); };
  if (!isDestroyed) {
    if (isCritical) SoundsManager::StopSound(flySoundName, object.Id());
    for (const auto& saw : saws)
      if (isOff(saw)) saw->Shoot();
  }
  // This stands outside the isDestroyed test, so the sound also ends for saws lost with the boss.
  // With no saws left below the boss, all_of is true and the sound stops too.
  if (std::ranges::all_of(saws, isOff)) SoundsManager::StopSound(sawIdleSoundName, object.Id());
  FlyWeaponGeneric::PartDestroyed(isCritical);
}

void FlySawBoss::WeaponDestroyed() {
  if (isDestroyed) return;
  // The charge leaves the hull's hierarchy before the base class deals with the loss, so what
  // happens to the hull's object no longer carries over to it.
  Explosion->transform.SetParent(nullptr);
  FlyWeaponGeneric::WeaponDestroyed();
  StopSounds();
  DetonateExplosive(false);
  BossEnd::CountKill(*this, AchievementType::BossSawKill);
  BossMusic::Stop();
}

void FlySawBoss::OnDisabled() {
  FlyWeaponGeneric::OnDisabled();
  StopSounds();
}

void FlySawBoss::StopSounds() const {
  // OnDisabled and OnDestroyed can run while a scene is being torn down, when the sound manager
  // may already be gone.
  if (!SoundsManager::instance) return;
  SoundsManager::StopSound(flySoundName, object.Id());
  SoundsManager::StopSound(sawIdleSoundName, object.Id());
}

}  // namespace Logic::Weapon
