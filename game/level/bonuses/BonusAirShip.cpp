/*
 * Carries the airship through its flight, its three balloons and its reward. Initialize starts the
 * flight and shows the cargo, so SetRewardType has to come before it: icon, light colour and gold
 * are settled there. Hits arrive through the trigger or from electricity and meet in
 * OnProjectileHit, which pops a balloon and, at the last hit, gives the reward and destroys the
 * ship. The reward acts on the level's shared objects, such as the tower, the weapon and the
 * projectile control.
 */
#include "game/level/bonuses/BonusAirShip.h"

#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/SpriteSheet.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/LevelGold.h"
#include "game/player/tower/Tower.h"
#include "game/projectiles/harpoons/BallistaHarpoonPierce.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

using Effect = EffectManager::EffectsType;

static void SlowDown(Projectile::BaseProjectile& projectile) {
  Body& body = *projectile.GetBody();
  // Bodies that physics does not drive, and piercing harpoons, keep their motion. The links of a
  // chain are set to sink slowly, while a projectile without links keeps a tenth of its speed, 3
  // of 30.
  if (body.Kind() != BodyKind::Dynamic || projectile.Get<Projectile::BallistaHarpoonPierce>()) return;
  auto links = projectile.GetAllBelow<ChainPartProjectile>();
  for (const auto& link : links) link->Get<Body>()->SetVelocity({0, -1});
  if (links.empty()) body.SetVelocity(body.Velocity() / 10);
}

void BonusAirShip::Initialize(int spawnedSide) {
  if (spawnedSide == 1) Mirror();
  SoundsManager::PlaySound("BalloonAppearence");
  isDestroyed = false;
  StartFlight(spawnedSide);
  // The gold is adjusted in place, so a second Initialize would adjust it again. If the cargo
  // can't be shown, the amount stays as configured.
  if (ShowCargo() && reward == RewardType::Gold) amountGoldReward = AnubisArmourModule::GoldForPlayer(amountGoldReward);
}

std::vector<Ref<Sprite>> BonusAirShip::Cargo() const {
  // The size of the literal is 8 because it counts the closing null, so the cut takes the slash
  // too and leaves "Bonuses/AirShip/airship_bonuses". The path must therefore begin with that
  // folder.
  return SpriteSheet(rewardAtlasPath.substr(std::size("Sprites"))).Sprites();
}

bool BonusAirShip::ShowCargo() {
  constexpr size_t icons = 4;
  std::vector<Ref<Sprite>> sprites = Cargo();
  // Four icons and three balloon pictures make seven sprites at least. With fewer the ship still
  // flies, but balloons stays empty, which OnProjectileHit allows for.
  if (sprites.size() < icons + 3) {
    Log::Error("Reward icons atlas not found or amount of elements not equal amount of rewards: " +
               (sprites.empty() ? "NULL" : "Len: " + std::to_string(sprites.size())));
    return false;
  }
  balloons.assign(sprites.begin() + icons, sprites.begin() + icons + 3);
  TintNightLight();
  // The numeric value of the reward picks the icon, so the atlas has to keep the order of the
  // enum.
  sprRewardIcon->sprite = sprites[static_cast<size_t>(reward)];
  sprBalloons->sprite = balloons.back();
  return true;
}

void BonusAirShip::TintNightLight() {
  if (!darkModeLight || !darkModeLight->IsActive()) return;
  darkModeLight->Get<SpriteRenderer>()->color = reward == RewardType::Gold   ? Color{1, 0.7f, 0, 1}
                                                : reward == RewardType::Heal ? Color{0, 1, 0, 0.5f}
                                                                             : Color{1, 1, 1, 0.5f};
}

void BonusAirShip::StartFlight(int spawnedSide) {
  float direction = DirectionFrom(spawnedSide);
  std::vector<Vector3> points;
  // The ranges do not overlap, so these four points lie one after another in the direction of
  // flight.
  for (std::pair along : {std::pair{10, 15}, {16, 25}, {37, 45}, {50, 60}})
    points.push_back(PointAhead(direction, along, {3, 6}));
  // Ends 20 beyond the edge, out of view. Just the height of PointAhead is used here, hence the
  // empty range for its distance.
  points.push_back({EdgeTowards(direction) + 20 * direction, PointAhead(direction, {}, {3, 10}).y, 0});
  // A second flip undoes the one in Initialize. With either control the ship ends up mirrored
  // exactly when DirectionFrom gives -1.
  if (!Global::DataManager::instance->IsLeftHandControl()) Mirror();
  FlyAlong(PathShape::Smooth, std::move(points), movementDuration);
}

void BonusAirShip::OnTriggerEnter(Collider& other) {
  Ref<Projectile::BaseProjectile> projectile;
  if (other.object.HasTag(Tags::Projectile)) projectile = other.Get<Projectile::BaseProjectile>();
  // The teeth of a saw are colliders of their own, with the projectile component on an object
  // above them.
  if (other.object.HasTag(Tags::SawTeeth)) projectile = other.GetAbove<Projectile::BaseProjectile>();
  if (projectile) OnProjectileHit(projectile);
}

void BonusAirShip::OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) {
  if (isDestroyed || !IsPlayersHit(projectile)) return;
  if (projectile) {
    // A projectile that touches the ship again does not count twice. Electricity has no projectile
    // and skips this test.
    if (std::ranges::count(hittedProjectiles, projectile->object.Id())) return;
    hittedProjectiles.push_back(projectile->object.Id());
    SlowDown(*projectile);
  }
  // Must run before the counter rises: it sees 0, 1 and 2 hits and so takes effects 2, 1 and 0.
  PopBalloon();
  if (++amountHits >= amountHitsToReward) {
    SoundsManager::PlaySound("BonusBirdHit");
    EffectManager::PlayEffect(Effect::WoodHit, transform.Position(), 3);
    GiveReward();
    CustomDestroy();
  } else if (amountHits <= 2 && !balloons.empty()) {
    // The counter has risen by now, so the first hit shows two balloons, index 1, and the second
    // shows one, index 0.
    sprBalloons->sprite = balloons[2 - amountHits];
  }
  SoundsManager::PlaySound("BalloonExplode");
}

void BonusAirShip::PopBalloon() {
  if (amountHits > 2) return;
  Ref<SceneObject> pop = baloonEffects.at(2 - amountHits);
  pop->SetActive(true);
  // Detached so that the effect stays where the balloon burst and outlives the ship, with its own
  // delayed removal.
  pop->transform.SetParent(nullptr);
  Destroy(pop, 2);
}

void BonusAirShip::GiveReward() {
  switch (reward) {
    case RewardType::Gold: GiveGold(); break;
    case RewardType::Heal: Heal(); break;
    case RewardType::Projectiles: GiveProjectiles(); break;
    case RewardType::Protection: Protect(); break;
  }
  // Progress is reported whichever reward it was, even if GiveProjectiles found no other kind to
  // give.
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::BonusBarrelKill}, {"value", 1}});
}

void BonusAirShip::GiveGold() {
  LevelGold::PayForKill(amountGoldReward);
  Vector2 place = sprRewardIcon->transform.Position();
  EffectManager::PlayEffect(Effect::GoldFall3, place, 3);
  EffectManager::PlayPopUpTextEffect(place, 0.05f, std::to_string(amountGoldReward), 3);
}

void BonusAirShip::Heal() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  SoundsManager::PlaySound("Skills_Repair");
  EventManager::RepairTowerPart(static_cast<float>(amountPercentForHealTower));
  EventManager::RepairDestroyedTowerPart(amountPercentForHealTowerDestroyedPart);
  // Each part gains a share of its own maximum: at 50 percent, a part with a maximum of 200 gains
  // 100.
  for (const Ref<WeaponPart>& part : level.playerWeaponController->weapon->weaponParts)
    part->SetHealth(part->GetHealth() +
                    part->GetMaxHealthWithMultiplier() * static_cast<float>(amountPercentForHealPlayer) / 100);
  EffectManager::PlayEffect(Effect::TowerHeal, {level.HorizontalExtendLeft() + 6.6f, 24.1f}, 2.5f);
}

void BonusAirShip::GiveProjectiles() {
  Global::LevelProjectileControll& control = *InfoGameplayController::instance->levelLogic->projectileControl;
  const WeaponData& weapon = *control.GetCurrentWeaponData();
  std::vector<ProjectileType> kinds = weapon.GetAvailableTypes();
  // Without the default kind the bonus is sure to be a different one. A weapon that has no other
  // gets nothing.
  std::erase(kinds, weapon.defaultProjectile);
  if (kinds.empty()) return;
  control.ChangeDefaultProjectiles(kinds[Random::Shared().Range(0, static_cast<int>(kinds.size()))],
                                   countBonusProjectiles);
}

// The ship is gone at once, so those who are protected count the time themselves.
void BonusAirShip::Protect() {
  PlayerWeaponController& player = *InfoGameplayController::instance->playerWeaponController;
  player.weapon->StartRoutine(
      player.weapon->EnableDamageMultiplier(playerProtectionDamageMultiplier, playerProtectionTime));
  if (Ref<Towers::Tower> tower = player.GetTower())
    tower->StartRoutine(tower->EnableDamageMultiplier(playerProtectionDamageMultiplier, playerProtectionTime));
}

void BonusAirShip::CustomDestroy() {
  SoundsManager::PlaySound("BarrelSplash", {.maxAmountOnScene = 1});
  // OnProjectileHit tests this flag, so a later touch can't give the reward again.
  isDestroyed = true;
  EffectManager::PlayEffect(Effect::WoodHit, Vector2(transform.Position()) - Vector2{0, 1}, 2);
  // Projectiles stuck in the ship are its children and would be destroyed with it, so they are
  // freed or returned to their pool first.
  for (const auto& stuck : GetAllBelow<Projectile::BaseProjectile>()) {
    if (stuck->CanStuck)
      stuck->ProjectileUnstuck();
    else
      stuck->ReturnToPool();
  }
  Destroy(Ref<SceneObject>(object));
}

}  // namespace Logic::Additional
