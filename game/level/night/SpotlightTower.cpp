/*
 * Aims the tower's spotlight at the first enemy, takes damage for it, and lets it fall when it
 * breaks. OnCreated chooses data and mode, and OnStart applies the upgrade. From then on OnFrame
 * turns the light, while triggers lower hp through ProjectileReact and CheckHP. Running out of hp
 * and the loss of the tower's block both end in SetBrockenState. Turning and falling share
 * moveTween, so the old tween is killed before a new one starts.
 */
#include "game/level/night/SpotlightTower.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "game/level/night/LightSprite.h"
#include "game/level/night/TowerLights.h"
#include "game/level/weather/AntiFogLight.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Input.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/PolygonCollider.h"

void SpotlightTower::OnCreated() {
  spotlightSprite = Get<SpriteRenderer>();
  animator = Get<Animator>();
  // It stays off until the fall, the one animation played here.
  animator->SetEnabled(false);
  Ref<BonusLevelData> lender = TowerLights::LendingLevel();
  spotlightData = lender ? lender->spotlightData : DarkModeManager::instance->spotlightData.GetCurrentSpotlightData();
  if (!spotlightData) GameMessages::SendMessage("Cannot find SpotlightTowerData at ", true, false);
  // The sky exists only in night levels, so it decides the mode, and just one of the two lights is
  // active.
  currentMode = DayNightController::instance ? SpotlightMode::DARK : SpotlightMode::FOG;
  spotlightLight->SetActive(currentMode == SpotlightMode::DARK);
  antiFogLight->object.SetActive(currentMode == SpotlightMode::FOG);
}

void SpotlightTower::OnEnabled() { EventManager::towerPartWithSpotlightDestroy.Add(this, &Self::SetBrockenState); }

void SpotlightTower::OnDisabled() {
  EventManager::towerPartWithSpotlightDestroy.Remove(this, &Self::SetBrockenState);
  TweenKill();
}

void SpotlightTower::OnStart() {
  // Going through Vector2 drops the z.
  transform.SetPosition(Vector2(transform.Position()));
  Ref<BonusLevelData> lender = TowerLights::LendingLevel();
  // A lending level counts from one, the list of spotlights from zero.
  SetUpgrade(lender ? lender->spotlightUpgrade - 1 : DarkModeManager::instance->spotlightData.GetItemUpgrade());
  // It has to follow SetUpgrade, since it copies the outline of the sprite chosen there.
  ResetColliderShape();
}

void SpotlightTower::SetUpgrade(int upgrade) {
  if (!spotlightData) return;
  // Both a negative index and one past the end are refused, and hp and rotationSpeed then keep
  // their values.
  if (!IsIndexOf(spotlightData->spotlights, upgrade)) return Dev::Logger::LogError("There is no such upgrade!");
  const SpotlightSettings& settings = spotlightData->spotlights[upgrade];
  spotlightSprite->sprite = DarkModeManager::instance->spotlightData.GetItemSprite(spotlightData, upgrade);
  if (currentMode == SpotlightMode::DARK) {
    spotlightLight->Get<Lumbrel::LightSprite>()->Shine(settings.color);
    spotlightLight->transform.SetLocalScale({settings.width, settings.length, 1});
  } else {
    // The two lights lie along different axes: a width of 2 and a length of 6 scale the night
    // light by (2, 6) and the fog light by (6, 2).
    antiFogLight->transform.SetLocalScale({settings.length, settings.width, 1});
    antiFogLight->densityReduction = settings.spotlightFogReduction;
  }
  hp = settings.hp;
  rotationSpeed = settings.rotationSpeed;
}

void SpotlightTower::ResetColliderShape() {
  if (auto shape = Get<PolygonCollider>(); shape && spotlightSprite->sprite)
    shape->SetPaths(spotlightSprite->sprite->Outline());
}

void SpotlightTower::OnFrame() {
  Rotate();
  // This comes after Rotate, so its tween replaces one begun in the same frame. A moving enemy
  // takes the aim back in the next frame through Follow.
  if (Input::KeyDown('z') && !isBrocken) TurnTo(angleAfterDeath, durationFallAnim);
}

// An enemy that stands is known by its place: its pool may send the same one in again somewhere else.
void SpotlightTower::Rotate() {
  const auto& enemies = InfoGameplayController::instance->enemys;
  if (isBrocken || isSetOnGround || enemies.empty() || !enemies.front()) return;
  const EnemyWeaponController& enemy = *enemies.front();
  if (enemy.IsWeaponStatic) {
    // A standing enemy is aimed at once, and the tween is left to finish undisturbed.
    if (aimedAt == enemy.transform.Position()) return;
    aimedAt = enemy.transform.Position();
    SetTargetAngle(*aimedAt);
  } else {
    if (!enemy.partForCheckWeaponCanGetDamage) return;
    // Forgetting the place makes the light aim anew when an enemy next stands, even at the same
    // spot.
    aimedAt.reset();
    SetTargetAngle(enemy.partForCheckWeaponCanGetDamage->transform.Position());
    return Follow();
  }
  TurnTo(targetAngle, rotationSpeed);
}

// A tween that began anew in each frame would never leave its start.
void SpotlightTower::Follow() {
  TweenKill();
  // rotationSpeed is in seconds, so a larger value turns more slowly, and it must not be zero.
  // With 0.5 and a frame of 0.02 s, each frame covers 4% of the angle that is left: 1.2 of 30
  // degrees.
  transform.SetAngle(LerpAngle(transform.Angle(), targetAngle, Time::frame / rotationSpeed));
}

void SpotlightTower::SetTargetAngle(Vector3 target) {
  Vector2 way = target - transform.Position();
  // A target 10 to the right and 10 up gives 45 degrees; with a maximum of 30 the light stops at
  // 30.
  targetAngle = std::clamp<float>(std::atan2(way.y, way.x) * RadiansToDegrees, static_cast<float>(minRotationAngle),
                                  static_cast<float>(maxRotationAngle));
}

void SpotlightTower::TurnTo(float angle, float seconds) {
  TweenKill();
  moveTween = RotateTo(transform, angle, seconds).Ease(Ease::Linear);
}

void SpotlightTower::OnTriggerEnter(Collider& other) {
  if (isBrocken) return;
  if (other.object.HasTag(Tags::Projectile))
    ProjectileReact(other.Get<Logic::Projectile::BaseProjectile>());
  else if (auto teeth = other.Get<Logic::Projectile::SawProjectileTeeth>();
           teeth && other.object.HasTag(Tags::SawTeeth))
    ProjectileReact(teeth->GetBaseProjectile(object));
}

void SpotlightTower::OnContactEnter(const Contact& contact) {
  // From here on Rotate no longer aims, though the light can still be hit.
  if (contact.other->object.HasTag(Tags::Ground)) isSetOnGround = true;
}

void SpotlightTower::ProjectileReact(Ref<Logic::Projectile::BaseProjectile> projectile) {
  // Shots of the player's own side do no harm, and a collider without a projectile is ignored.
  if (projectile && projectile->Side() != GameSide::Player1) CheckHP(projectile->GetProjectileDefaultDamage());
}

void SpotlightTower::CheckHP(float damage) {
  hp -= damage;
  if (hp <= 0) SetBrockenState();
}

void SpotlightTower::SetBrockenState() {
  // Lost hp and the event may both lead here; only the first call starts the fall.
  if (std::exchange(isBrocken, true)) return;
  TweenKill();
  object.SetLayer(Layers::Number("PartLayer 2"));
  object.SetTag(Tags::Untagged);
  // Detached, it no longer moves with the tower, and without body and collider the tween alone
  // carries it.
  transform.SetParent(nullptr);
  Destroy(Ref<Component>(Get<Body>()));
  Destroy(Ref<Component>(Get<PolygonCollider>()));
  Vector2 target = LevelView::ToWorld({0.25f, 0.155f});  // there it lies on the ground
  spotlightSprite->order = 40;                           // and before the bay of the later towers
  // The fall runs at 30 units a second: 15 units take 0.5 s, and the animator's Speed becomes 1.5.
  float duration = (target - Vector2(transform.Position())).Length() / 30;
  moveTween = MoveTo(transform, target, duration).Ease(Ease::Linear);
  animator->SetEnabled(true);
  animator->Set("Speed", duration * 3);
  animator->Play("SpotlightFall");
}
