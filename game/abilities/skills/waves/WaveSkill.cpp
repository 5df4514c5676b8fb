/*
 * Grows a circular trigger over the field and supplies the helpers with which the kinds of wave
 * hurt, throw back or freeze what they meet. InitializeSkill measures the field from the player's
 * position and must run before activation, as damage and push depend on it. Activation grows the
 * collider through a tween and starts a routine that waits out the effects and removes the skill.
 * Damage and push share one falloff over the percentage of the field, so both weaken toward the
 * right edge.
 */
#include "game/abilities/skills/waves/WaveSkill.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Skills {
namespace {

// Gives 1 at 0 percent, about 0.43 at 50 and 0.19 at 100. A negative percentage gives a factor
// above 1.
float WaveFalloff(float percentOfField) { return std::exp(-percentOfField / 60); }

// The longest phones show more than the usual circle spans: it would catch a far cart's head and spare its gunner.
float RadiusOverView() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // Reaches from the left edge, where the routine puts the centre, to the far upper corner. A view
  // 100 wide that extends 30 upward gives about 104.4, which then replaces the usual 90.
  Vector2 farthest{view.HorizontalExtendRight() - view.HorizontalExtendLeft(), view.VerticalExtend()};
  return std::max<float>(WaveSkill::maxColliderRadius, farthest.Length());
}

}  // namespace

void WaveSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  triggerCollider2D = Get<CircleCollider>();
  const Transform& player = IsActiveScene(SceneIndex::TankMode)
                                ? TankModeLevelLogic::Instance->CurrentPlayerTank->MainCaterpillarPart()->transform
                                : *manager->GetPlayerWeaponTransform();
  leftFieldPoint = player.Position().x + 7;
  // Adding the absolute values gives the length of the field as long as it starts left of x 0 and
  // ends right of it: a start at -40 and an edge at 60 make 100.
  fieldSize = std::fabs(leftFieldPoint) + std::fabs(InfoGameplayController::instance->HorizontalExtendRight());
  // The upgrade value is a percentage, so 150 becomes a factor of 1.5.
  damageMultiplier = GetTargetValue(SkillUpgradeTarget::Percent, 100) / 100;
  duration = GetTargetValue(SkillUpgradeTarget::Duration, duration);
}

void WaveSkill::ActivateSkill() {
  if (isActive) return;
  triggerCollider2D->SetRadius(0);
  // Grow receives the changing radius. At the end the trigger is switched off, so that nothing is
  // caught by the full circle while the skill waits for its removal.
  TweenValue(0, RadiusOverView(), triggerIncreaseTime, [this](float radius) { Grow(radius); })
      .Ease(growthCurve)
      .Owner(this)
      .OnEnd([this] { triggerCollider2D->SetEnabled(false); });
  SoundsManager::PlaySound(activateSound);
  StartRoutine(SkillWorking());
  isActive = true;
}

void WaveSkill::Grow(float radius) {
  triggerCollider2D->SetRadius(radius);
  if (waveType != WaveType::Frozen) return;
  InfoGameplayController& level = *InfoGameplayController::instance;
  // Goes over the shots of both lists by position, apart from the trigger's contacts.
  // FreezeProjectileInZone sorts out those on the player's side.
  for (const auto& shots : {level.enemysProjectiles, level.playerProjectiles})
    for (const Ref<Projectile::BaseProjectile>& shot : shots)
      if (shot) FreezeProjectileInZone(*shot);
}

Routine WaveSkill::SkillWorking() {
  transform.SetPosition({InfoGameplayController::instance->HorizontalExtendLeft(), 0, 0});
  // The longer time counts: with a skillDuration of 3 and a duration of 5, the removal comes after
  // 5 seconds and one more.
  co_await Seconds(std::max(skillDuration, duration));
  triggerCollider2D->SetEnabled(false);
  co_await Seconds(1);
  DeactivateSkill();
}

float WaveSkill::PercentOfField(const Transform& target) const {
  float x = target.Position().x;
  // For the other side x is mirrored. With a start of -40 and a field of 100, x 10 lies at 50
  // percent and x -50 at -10.
  return 100 * ((activateSide == GameSide::Player1 ? x : -x) - leftFieldPoint) / fieldSize;
}

float WaveSkill::DamageAt(float percent, Ref<Weapon::WeaponGeneric> unit) const {
  bool isBoss = unit && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss);
  // A damage of 50 with a multiplier of 1.5 comes to about 32.6 at 50 percent. A missing unit
  // counts as no boss.
  return damage * damageMultiplier * WaveFalloff(percent) * (isBoss ? BossDamageScaler : 1);
}

float WaveSkill::GetWaveDamage(const Transform& target) const {
  float percent = PercentOfField(target);
  // No unit is passed, so the boss factor stays out of this value.
  return percent > 100 ? 0 : DamageAt(percent, nullptr);
}

void WaveSkill::GiveDamageToWeaponPart(WeaponPart& part) {
  float percent = PercentOfField(part.transform);
  if (percent >= 100) return;
  // The damage is worked out now and dealt 0.1 seconds later, so a part that moves meanwhile keeps
  // the value from the moment of contact. The part can be gone by then, hence the test inside.
  CallAfter(0.1f, Clock::Game, this,
            [this, target = Ref<WeaponPart>(part), hit = DamageAt(percent, part.WeaponBase())] {
              if (target) target->PartHit(this, hit, true, false);
            });
}

void WaveSkill::GiveDamageToCharacter(Ref<Character::CharacterBase> character) {
  Ref<Weapon::WeaponGeneric> unit = character ? character->ParentWeapon() : nullptr;
  if (!unit) return;
  // Frost hurts only the crews of units with this ability; the other kinds of wave skip this test.
  if (waveType == WaveType::Frozen && !unit->CheckAbilities(WeaponSpecialAbilities::IsFreezingSkillDamageCharacters))
    return;
  float percent = PercentOfField(character->transform);
  if (percent < 100) character->CharacterHit(DamageAt(percent, unit));
}

void WaveSkill::PushAwayProjectile(Ref<Projectile::BaseProjectile> projectile, bool isTakeDamage) {
  if (!projectile || (projectile->IsOnGround && !IsWalkingBomb(*projectile))) return;
  if (projectile->Side() != GameSide::AI || !projectile->IsLaunched() || projectile->IsStuck) return;
  auto* explosive = dynamic_cast<Projectile::IDetonatingProjectile*>(projectile.Get());
  // A detonated shot is done with: it changes no side and gets no new velocity.
  if (isTakeDamage && explosive) return explosive->DetonateProjectile();

  // Comes before the range test, so it also applies to shots whose velocity is left alone.
  projectile->ChangeLaunchedSideSafely(GameSide::Player1);
  float percent = PercentOfField(projectile->transform);
  Body& body = *projectile->GetBody();
  // At 50 percent a projectileVelocity of 100 becomes about 43 to the right, while the vertical
  // speed is kept.
  if (percent > 0 && percent < 100 && body.Kind() == BodyKind::Dynamic && projectile->IsLaunched())
    body.SetVelocity({projectileVelocity * WaveFalloff(percent), body.Velocity().y});
}

void WaveSkill::FreezeProjectileInZone(Projectile::BaseProjectile& proj) {
  // Grow calls this again and again, and skipping frozen shots keeps their frost from being
  // restarted.
  if (proj.Side() == GameSide::Player1 || !proj.object.IsActive() || proj.IsFrozen()) return;
  // Compares x alone, so the reach acts as an upright front and height does not matter.
  if (proj.transform.Position().x <= transform.Position().x + triggerCollider2D->Radius()) proj.SetFrozen(duration);
}

bool WaveSkill::IsOnScreen(const Transform& target) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // There is no test against the left edge, so a target left of the view counts as on screen.
  return std::fabs(target.Position().y) < view.VerticalExtend() && target.Position().x < view.HorizontalExtendRight();
}

// The tower's own stickmen share their layer with the enemy's, so the layer alone would not spare them.
Ref<Character::CharacterBase> WaveSkill::EnemyOnScreen(const Character::CharacterPart& part) {
  Ref<Character::CharacterBase> stickman = part.CharacterController();
  return stickman && stickman->GameSide() != GameSide::Player1 && IsOnScreen(stickman->transform) ? stickman : nullptr;
}

std::vector<Ref<WeaponPart>> WaveSkill::PartsMeantBy(WeaponPart& part) {
  auto* router = dynamic_cast<RouterMixWeaponPart*>(&part);
  if (!router) return {part};
  Ref<Weapon::MixWeaponGeneric> unit = router->MainController();
  // Without a unit or an actual controller there is no present form, and the list stays empty.
  if (!unit || unit->GetActualControllerIndex() == -1) return {};
  std::vector<Ref<WeaponPart>> parts = unit->GetControllerByType(unit->weaponStatus)->weaponParts;
  // In flight the form's list is cut down to its flying parts.
  if (unit->weaponStatus == MixWeaponStatus::Fly)
    std::erase_if(parts, [](const Ref<WeaponPart>& one) { return !dynamic_cast<FlyingPart*>(one.Get()); });
  return parts;
}

bool WaveSkill::IsWalkingBomb(const Projectile::BaseProjectile& projectile) {
  return PartReactions::IsKindOf(projectile, {"RoboBombProjectile"});
}

}  // namespace Logic::Skills
