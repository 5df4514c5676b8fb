/*
 * Flies a bomber along fixed waypoints, has it release a bomb on the way and ends its life in one
 * of two ways. OnFrame drives it: it steers towards targetWayPoint, moves on to the next one and
 * draws lots for the release. The bomb is loaded at the first waypoint and waits in projectile
 * until UnhookBomb takes it out for a shot, a drop or a return to the pool. FlyAaway ends an
 * undisturbed flight, WeaponDestroyed one cut short by damage, a crash or the loss of the crew.
 * Both set isDestroyed, which stops the steering.
 */
#include "game/enemies/units/aircraft/EnemyPlane.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/units/flying/Plummet.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon::Fly {

void EnemyPlane::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  FlyBase::InitializeWeapon(projectileControl, controller);
  explosive = GetBelow<Additional::Explosive>();
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
  for (const auto& man : characters) man->InitCharacter(*this);
  debrises->InitPart(-15, WeaponPartMaterial::Wood, nullptr);
  // Kept before the first flight moves the plane, since SpawnWeapon puts it back to this pose.
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  if (auto feeler = GetBelow<ChildToParentCollision>()) feeler->AddBaseController(this);
}

void EnemyPlane::OnEnabled() {
  FlyBase::OnEnabled();
  // Covers a plane that is switched on when already inside a bubble. The flag is only raised here;
  // SpawnWeapon clears it.
  if (WeaponController() && WeaponController()->isImprisonedInBubble) isInBubble = true;
}

void EnemyPlane::OnDestroyed() {
  StopFlyingSound();
  // SpawnWeapon detaches the waypoints from the plane, so they would outlive it if not destroyed
  // here.
  if (pathParent) Destroy(Ref<SceneObject>(pathParent->object));
}

void EnemyPlane::SpawnWeapon() {
  debrises->ForceDeactivate();
  isFrozen = isFrozenPlane = isInBubble = isShoot = isFlyAwayObstacle = false;
  WeaponController()->IsSelfDestructs = false;
  FlyBase::SpawnWeapon();
  for (const auto& man : characters) man->ResetCharacter();
  currentWeaponCharacters = static_cast<int>(characters.size());
  currentWayPointIndex = 0;
  // Left empty on purpose: the waypoints move with pathParent further down, and OnFrame reads the
  // first position after that.
  targetWayPoint.reset();
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  currentHealth = maxHealth * GetWeaponHealthMultiplier();
  debrises->InitDebrisSprites(::GameSide::AI, CatapultName(), CatapultUpgrade());
  if (explosive) explosive->ResetExplosion();
  object.SetActive(true);

  InfoGameplayController& level = *InfoGameplayController::instance;
  // Without a parent the waypoints stay put while the plane flies along them.
  pathParent->SetParent(nullptr);
  // The x follows the tower and the y the level's height: a tower at -20 and an extent of 30 put
  // the path at 40, 20.
  pathParent->SetPosition({level.towerPosition->Position().x + 60, level.VerticalExtend() - 10, 0});

  rotor->SetEnabled(true);
  SetFrozenLook(false);
  // OnFrame moves the plane by its transform, so physics must not pull at the parts.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  SoundsManager::PlayLoop("EnemyPlane_Fly", object.Id());
}

void EnemyPlane::OnFrame() {
  constexpr float nearEnough = 0.3f;
  // Frames of zero length are skipped too, or the lottery for the bomb would go on while the plane
  // stands still.
  if (isFrozen || isFrozenPlane || isDestroyed || isInBubble || Time::frame == 0) return;
  if (currentWayPointIndex >= std::ssize(path)) return;
  if (!targetWayPoint) targetWayPoint = path[currentWayPointIndex]->Position();
  FlyTowardsTarget();
  if (Distance(Vector2(transform.Position()), *targetWayPoint) <= nearEnough) TakeNextWayPoint();
  // isDestroyed is tested again because TakeNextWayPoint may just have ended the flight.
  if (!isShoot && !isDestroyed) ReleaseBombNearTower();
}

// Each frame it makes the first step of a slow turn that ends gently, so its nose lags behind its way.
void EnemyPlane::FlyTowardsTarget() {
  constexpr float turnSeconds = 2.5f, noseAngle = 170;
  Vector2 here = transform.Position();
  float left = 1 - std::min(Time::frame / turnSeconds, 1.0f);
  float turn = DeltaAngle(transform.Angle(), (*targetWayPoint - here).Angle() + noseAngle);
  // The share of the turn follows an ease-out curve. A frame of 0.02 seconds gives left = 0.992
  // and a share of about 0.016, so a plane 90 degrees off turns by about 1.4. A frame of 2.5
  // seconds or more makes the whole turn.
  transform.SetAngle(transform.Angle() + turn * (1 - left * left));
  bool isSlow = WeaponIsStupid() || (InitController::instance && InitController::instance->IsLevelSimplified());
  // Either reason slows it to three quarters, and both together slow it no further: a speed of 8
  // becomes 6.
  transform.SetPosition(MoveTowards(here, *targetWayPoint, flyingSpeed * (isSlow ? 0.75f : 1) * Time::frame));
}

void EnemyPlane::TakeNextWayPoint() {
  // The index is raised first, so 1 below means that the first waypoint has been reached, and with
  // five waypoints 5 means that the flight is over.
  if (++currentWayPointIndex == std::ssize(path)) return FlyAaway();
  targetWayPoint = path[currentWayPointIndex]->Position();
  if (currentWayPointIndex == 1) LoadProjectile();
}

void EnemyPlane::LoadProjectile() {
  // A bomb still carried goes back to its pool before the field is overwritten.
  PutBombAway();
  Ref<Global::LevelProjectileControll> pools = LevelProjectileControl();
  projectile = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                   ? pools->GetSpecialProjectileFromAiPool(CatapultName())
                   : pools->GetProjectileFromAIPool();
  // With nothing from the pool the plane flies on unarmed; UnhookBomb copes with the empty field.
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, 2.3f);
  projectile->SetCanIgnoreShield(4);
  projectile->IsCanOutOfScreen = true;  // the first waypoint may lie beyond the view
}

// The nearer it is to the waypoint, the likelier in each frame.
void EnemyPlane::ReleaseBombNearTower() {
  constexpr float reach = 4.5f;
  // The path needs at least four waypoints, as at() throws otherwise.
  float distance = Distance(Vector2(transform.Position()), Vector2(path.at(3)->Position()));
  // The chance per frame is (4.5 - distance) / 9: a half right at the waypoint, a quarter at 2.25,
  // and none from 4.5 outwards.
  if (Random::Shared().Range(-reach, reach) <= distance) return;
  Shoot();
  // Set even if there was no bomb to release, so the lottery is over for this flight.
  isShoot = true;
}

Ref<Projectile::BaseProjectile> EnemyPlane::UnhookBomb() {
  // The field is emptied before the check, so no bomb can be handed out twice. One that no longer
  // hangs below the plane is forgotten, not returned.
  Ref<Projectile::BaseProjectile> bomb = std::exchange(projectile, nullptr);
  if (!bomb || !bomb->transform.IsBelow(transform)) return nullptr;  // a shot has set it off
  // Takes back the exception that LoadProjectile made for the flight in.
  bomb->IsCanOutOfScreen = false;
  return bomb;
}

void EnemyPlane::Shoot() {
  Ref<Projectile::BaseProjectile> bomb = UnhookBomb();
  if (!bomb) return;
  InitializeProjectile(bomb);
  // Left and half as much down: a force of 200 gives -200, -100.
  bomb->Shoot(Vector2{-1, -0.5f} * static_cast<float>(Random::Shared().Range(200, 300)), true);
  SoundsManager::PlaySound("EnemyPlane_DropBomb");
}

void EnemyPlane::DropBomb() {
  if (Ref<Projectile::BaseProjectile> bomb = UnhookBomb())
    bomb->DropBomb(Vector2{-1, -0.5f} * static_cast<float>(Random::Shared().Range(200, 350)), 0.5f, 50);
}

void EnemyPlane::PutBombAway() {
  if (Ref<Projectile::BaseProjectile> bomb = UnhookBomb()) bomb->ReturnToPool();
}

void EnemyPlane::FlyAaway() {
  isSuicide = isDestroyed = WeaponController()->IsSelfDestructs = true;
  PutBombAway();
  object.SetActive(false);
  // Calls the base class directly, which passes over this class's own WeaponDestroyed with its
  // debris, crew and wood effect.
  FlyBase::WeaponDestroyed();
  // The waypoints go back under the controller until the next spawn detaches them again.
  pathParent->SetParent(WeaponController()->transform);
  debrises->ForceDeactivate();
}

// It throws off a bomb, and climbs out of the level.
void EnemyPlane::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  // The exchange stands last, so the flag is raised only by a live plane touching an obstacle, and
  // later touches are ignored.
  if (isDestroyed || !other.object.HasTag(Tags::ObstaclePart) || std::exchange(isFlyAwayObstacle, true)) return;
  // With the index on the last waypoint, reaching the escape point raises it to the path's size,
  // and TakeNextWayPoint calls FlyAaway.
  currentWayPointIndex = static_cast<int>(path.size()) - 1;
  targetWayPoint = Vector2(transform.Position()) + Vector2{-10, 15};
  // Loading anew gives it something to throw even if its own bomb is already gone.
  LoadProjectile();
  DropBomb();
}

// A frozen one is left to its fall.
void EnemyPlane::WeaponHit(float hitForce) {
  if (isDestroyed) return;
  currentHealth -= hitForce;
  if (currentHealth > 0 || isFrozen) return;
  WeaponDestroyed();
  SoundsManager::PlaySound("WoodBroke");
}

void EnemyPlane::CharacterKilled(Character::CharacterBase&) {
  // Deaths on a frozen plane do not count. With a crew of two, the second death brings it down.
  if (isDestroyed || currentWeaponCharacters < 1 || isFrozenPlane) return;
  if (--currentWeaponCharacters == 0) WeaponDestroyed();
}

void EnemyPlane::CollisionWithTower(Ref<Towers::TowerPart> part) {
  if (!part) return;
  // The explosion comes before the hit, which may destroy the plane and switch its object off.
  if (explosive && !explosive->IsExploded())
    explosive->Explode(true, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
  WeaponHit(1000);
}

void EnemyPlane::FrozenAllPart() {
  // Frost may be reported more than once, but the fall is started once.
  if (std::exchange(isFrozenPlane, true)) return;
  PlummetFrozen(weaponParts);
  SetFrozenLook(true);
  // The bomb has a body of its own, so it must be released to physics separately to fall too.
  if (projectile) projectile->GetBody()->SetKind(BodyKind::Dynamic);
  rotor->SetEnabled(false);
}

void EnemyPlane::SetFrozenLook(bool isIcy) const {
  // One function is picked for both directions, so thawing covers the same objects as freezing:
  // the door mask and the limbs of the first character.
  auto apply = isIcy ? FrozenLook::AddTo : FrozenLook::RemoveFrom;
  apply(*doorMask);
  for (const auto& limb : characters.front()->PartList()) apply(limb->object);
}

void EnemyPlane::CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) {
  // A plane that still flies is not wrecked here; it swerves away in OnDetectChildTrigger2D.
  if (isFrozen || isFrozenPlane) CollisionWithGround();
}

void EnemyPlane::CollisionWithGround() {
  // The debris must be marked before WeaponDestroyed lets it loose.
  if (!WeaponController()->isImprisonedInBubble) debrises->SetFrozen();
  WeaponDestroyed();
}

void EnemyPlane::WeaponDestroyed() {
  if (!isFrozen && !isFrozenPlane)
    EffectManager::PlayEffect(EffectManager::EffectsType::WoodDestroy, transform.Position(), 3);
  // Set before the crew is told, so a death reported from there finds the plane destroyed and does
  // not start this again.
  if (std::exchange(isDestroyed, true)) return;
  for (const auto& man : characters) man->CatapultDestroyed(true);
  debrises->ActivateDebris(nullptr, false);
  FlyBase::WeaponDestroyed();
  DropBomb();  // while it is still active
  object.SetActive(false);
  StopFlyingSound();
}

void EnemyPlane::OnDisabled() {
  FlyBase::OnDisabled();
  // FlyAaway does not stop the sound itself; switching the object off brings it here.
  StopFlyingSound();
}

void EnemyPlane::StopFlyingSound() { SoundsManager::StopSound("EnemyPlane_Fly", object.Id()); }

}  // namespace Logic::Weapon::Fly
