#include "game/player/launchers/PlayerLauncher.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/framework/CatapultBase.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"

namespace Logic::Weapon {

template <class Unit>
void PlayerLauncher<Unit>::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  Unit::InitializeWeapon(projectileControl, controller);
  dots.Generate(aimHolder);
}

template <class Unit>
void PlayerLauncher<Unit>::SpawnWeapon() {
  controlFinger.LetGo();
  Unit::SpawnWeapon();
}

template <class Unit>
void PlayerLauncher<Unit>::OnEnabled() {
  EventManager::gameEnded.Add(this, &PlayerLauncher::GameEnded);
  EventManager::resumeGame.Add(this, &PlayerLauncher::ResetControlFinger);
}

template <class Unit>
void PlayerLauncher<Unit>::OnDisabled() {
  EventManager::gameEnded.Remove(this, &PlayerLauncher::GameEnded);
  EventManager::resumeGame.Remove(this, &PlayerLauncher::ResetControlFinger);
}

template <class Unit>
void PlayerLauncher<Unit>::OnFrame() {
  if (Time::scale == 0 || !this->IsWeaponActive() || this->isDestroyed) return;
  switch (controlFinger.Follow(this->transform.Position())) {
    case ControlFinger::State::None: break;
    case ControlFinger::State::Pulling: Pull(); break;
    case ControlFinger::State::Released: LetGo(); break;
    case ControlFinger::State::Lost: dots.Hide(); break;
  }
}

template <class Unit>
Ref<Projectile::BaseProjectile> PlayerLauncher<Unit>::Load(Ref<Transform> seat) {
  Ref<Projectile::BaseProjectile> projectile = this->LevelProjectileControl()->GetProjectileFromPlayerPool();
  if (!projectile) return nullptr;
  projectile->SpawnProjectileAtCatapult(this->GameSide(), seat, this->projectileScaleFactor);
  projectile->SetAsPlayerProjectile();
  return projectile;
}

template <class Unit>
void PlayerLauncher<Unit>::ShowFlight(const Projectile::BaseProjectile& projectile, Vector2 impulse, int spacing) {
  if (Global::DataManager::instance->GetAimingSettings()) dots.Show(*projectile.GetBody(), impulse, spacing);
}

template <class Unit>
void PlayerLauncher<Unit>::Launch(Projectile::BaseProjectile& projectile, Vector2 impulse) {
  projectile.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::RegisterPlayerShot());
  projectile.Shoot(impulse, true);
  EventManager::PlayerShot(this, projectile, false);
}

template <class Unit>
void PlayerLauncher<Unit>::ShotDone() {
  for (const Ref<Character::CharacterBase>& character : this->weaponCharacters) character->WeaponShooted();
  dots.Hide();
  InfoGameplayController::instance->Shoot();
}

template <class Unit>
void PlayerLauncher<Unit>::ResetControlFinger() {
  controlFinger.LetGo();
  dots.Hide();
}

template <class Unit>
void PlayerLauncher<Unit>::GameEnded(bool) {
  dots.Hide();
}

template <class Unit>
void PlayerLauncher<Unit>::OnHitPart(WeaponPart&, float) {
  EffectManager::PlayCameraShakeEffect(0.4f, 30, 0);
}

template <class Unit>
void PlayerLauncher<Unit>::WeaponDestroyed() {
  ResetControlFinger();
  Unit::WeaponDestroyed();
}

// A line for each unit that a weapon of the player is built on.
template class PlayerLauncher<Catapult::CatapultBase>;

}  // namespace Logic::Weapon
