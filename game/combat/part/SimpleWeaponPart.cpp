/*
 * An ordinary weapon part dresses for its side, takes touches and reports its end to its unit.
 * ResetPart leads to SetPartSprite, which picks the sprite and health factor and may reshape the
 * collider. Triggers bring projectiles, for which only effects are shown here, while contacts
 * bring debris, crashes and falls in a bubble. PartDestroyed runs once per life of the part and
 * tells the unit, its launcher logic and its mover before the base class finishes.
 */
#include "game/combat/part/SimpleWeaponPart.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/PolygonCollider.h"

GameSide SimpleWeaponPart::GetWeaponSide() const { return weaponBase ? weaponBase->GameSide() : GameSide::None; }

void SimpleWeaponPart::ResetPart(bool resetPosition) {
  WeaponPart::ResetPart(resetPosition);
  SetPartSprite();
}

void SimpleWeaponPart::SetPartSprite() {
  // Three cases: an enemy's sprite, the sprite of a weapon lent for a bonus level, or that of the
  // player's own weapon. The lent one comes before the player's own.
  if (!IsPlayerSide(GetWeaponSide()))
    SetWeaponSprite();
  else if (Logic::Part::LentWeaponLevel())
    SetBonusPlayerSprite();
  else
    SetPlayerSprite();
  // The collider follows the sprite, so this has to wait until one has been chosen.
  if (updateColliderBySprite) FitColliderToSprite();
}

void SimpleWeaponPart::FitColliderToSprite() {
  Ref<Sprite> sprite = GetSpriteRenderer() ? spriteRenderer->sprite : nullptr;
  if (!sprite) return;
  // The request goes out before the polygon is changed, and also for parts that have no polygon
  // collider.
  UpdateColliderRequested(sprite);
  ColliderUpdated = true;
  Ref<PolygonCollider> polygon = Get<PolygonCollider>();
  // Only the first path of the outline is used. Holes or separate pieces in the sprite do not
  // reach the collider.
  if (polygon && !sprite->Outline().empty()) polygon->SetPaths({sprite->Outline().front()});
}

void SimpleWeaponPart::SetWeaponSprite() {
  // An enemy's part with no atlas index is left as it is, without a health factor.
  if (spriteIndexInAtlas == -1) return;
  ScaleOrLeaveOut(SpriteProvider().TrySetSpriteTo(*this), HealthScaleProvider().GetHealthScalerFor(*this));
}

void SimpleWeaponPart::SetPlayerSprite() {
  // Here -1 counts as dressed: the provider is not asked for a sprite, but the health factor is
  // still applied.
  ScaleOrLeaveOut(spriteIndexInAtlas == -1 || SpriteProvider().TrySetSpriteTo(*this),
                  HealthScaleProvider().GetHealthScalerFor(*this));
}

void SimpleWeaponPart::SetBonusPlayerSprite() {
  // There must be a lent weapon, as the level is read below without a test. SetPartSprite checks
  // this before it calls.
  Ref<BonusLevelData> level = Logic::Part::LentWeaponLevel();
  WearPlayerSprite(Logic::Part::PlayerHealthFactor(), [&] {
    return WeaponDataLoader::instance->GetPlayerCatapultSprite(level->spawnedWeapon, level->weaponUpgrade - 1,
                                                               spriteIndexInAtlas);
  });
}

void SimpleWeaponPart::SetPlayerSprite(int catapultIndex, int catapultUpgrade) {
  WearPlayerSprite(Logic::Part::PlayerHealthFactor(catapultIndex), [&] {
    return WeaponDataLoader::instance->GetPlayerCatapultSprite(catapultIndex, spriteIndexInAtlas, catapultUpgrade);
  });
}

void SimpleWeaponPart::WearPlayerSprite(float healthFactor, const std::function<Ref<Sprite>()>& sprite) {
  // A part with no atlas sprite may still break into debris, which has to be given the look of its
  // side.
  if (spriteIndexInAtlas == -1 && destroyedPart) destroyedPart->InitDebrisSprites(GetWeaponSide(), "", 0);
  // The sprite comes as a function so that it is looked up only when there is an index to look up.
  ScaleOrLeaveOut(spriteIndexInAtlas == -1 || Wear(sprite()), healthFactor);
}

void SimpleWeaponPart::PreviewUpgrade(int upgrade) {
  // The preview changes the picture alone. Health and collider stay as they are until
  // RevertPreviewUpgrade dresses the part again.
  if (spriteIndexInAtlas == -1 || !GetSpriteRenderer()) return;
  int weapon = Logic::Global::DataManager::instance->GetSelectedCatapult();
  spriteRenderer->sprite = WeaponDataLoader::instance->GetPlayerCatapultSprite(weapon, spriteIndexInAtlas, upgrade);
}

// Only its look: its health has its factor already.
void SimpleWeaponPart::RevertPreviewUpgrade() {
  // SetPartSprite applies the factor anew. With a factor of 1.5, a health of 150 would become 225
  // if it were not put back.
  float health = currentComponentHelth;
  SetPartSprite();
  currentComponentHelth = health;
}

void SimpleWeaponPart::OnTriggerEnter(Collider& other) {
  if (Enabled() && !IsDestroyed()) PartReactions::OnEntered(*this, other);
}

void SimpleWeaponPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  if (projectile.Side() == GetWeaponSide()) return;
  float force = projectile.GetProjectileDefaultDamage();
  // No damage is dealt here. The short wait lets the hit be settled elsewhere, since ShowHit looks
  // at the unit's last damage source. The projectile may be gone by then, so it is tested first.
  reactTween = CallAfter(0.01f, Clock::Real, this, [this, force, shot = Ref(projectile)] {
    if (shot) PartReactions::ShowHit(*this, *shot, force);
  });
}

bool SimpleWeaponPart::IsInBubble() const {
  return weaponBase && weaponBase->WeaponController() && weaponBase->WeaponController()->isImprisonedInBubble;
}

void SimpleWeaponPart::OnContactEnter(const Contact& contact) {
  // A destroyed part still reacts while its unit is in a bubble, because its touch must be able to
  // end the fall.
  if (!Enabled() || !contact.object || (IsDestroyed() && !IsInBubble())) return;
  const SceneObject& other = *contact.object;
  // The result is not used: after debris has been handled, the checks below still run.
  PartReactions::OnStruck(*this, contact);
  bool isTrap = other.HasTag(Tags::GroundDefence), isGround = isTrap || other.HasTag(Tags::Ground);
  // A trap is also counted as ground, and it is the one that is always heard.
  if (isGround) Crash(isTrap);
  // What has been carried up in a bubble does not survive its fall.
  if (IsInBubble() && (isGround || other.HasTag(Tags::Platform) || other.Layer() == Layers::Number("Platform"))) {
    weaponBase->DestroyAllWeaponPart();
    weaponBase->WeaponDestroyed();
    // The whole unit is lost at this point, so there is no island left to pass.
    return;
  }
  PartReactions::PassIsland(*this, contact);
}

void SimpleWeaponPart::Crash(bool isAlwaysHeard) {
  auto* flier = dynamic_cast<Logic::Weapon::FlyWeaponGeneric*>(weaponBase.Get());
  // Units that do not fly touch the ground all the time, and for them nothing happens.
  if (!flier) return;
  flier->CollisionWithGround();
  // On plain ground only a frozen flier is heard. The limit of one keeps several parts landing
  // together from piling up the sound.
  if (isAlwaysHeard || flier->IsFrozen()) SoundsManager::PlaySound("FlyingFreezingDestroy", {.maxAmountOnScene = 1});
}

void SimpleWeaponPart::DebrisReact(SceneObject&, float hitForce) {
  // A part without a unit takes debris damage too. With a unit, its setting decides.
  if (!weaponBase || weaponBase->isTakeDebrisDamage) PartReactions::TakeDebrisHit(*this, hitForce);
}

void SimpleWeaponPart::PartDestroyed(bool allInactive) {
  if (IsDestroyed()) return;
  // Set first, so that a call that comes back from the unit during the steps below ends at the
  // test above.
  SetIsDestroyed(true);
  // The loss is recorded before the unit hears of the break, so the cause is already set when the
  // unit reacts.
  if (isCriticalPart && GetWeaponSide() == GameSide::Player1) RecordLoss();
  weaponBase->PartDestroyed(isCriticalPart);
  if (PartIsLauncher) weaponBase->LauncherDestroyed(object);
  // Only units with a ground mover have anything to update here.
  if (auto mover = weaponBase->Get<Logic::Weapon::UnitGroundMoving>()) mover->OnPartDestroyed(*this);
  // A broken part can no longer hold the unit up, so the unit is told the same as when a moving
  // part thaws.
  if (isPartCanStopMovingEnemy) weaponBase->OnMovingPartUnFrozen();
  WeaponPart::PartDestroyed(allInactive);
}

// What the player has lost by decides what he is offered next.
void SimpleWeaponPart::RecordLoss() const {
  auto& statistics = Logic::Global::StatisticController::Instance();
  // Read before SetLostCause below, which would make every loss look like a later one.
  bool isTanksFirstLoss = IsActiveScene(SceneIndex::TankMode) && statistics.LostCause() == LostCause::None;
  Ref<ITankModeTankPlatform> platform = isTanksFirstLoss ? GetAbove<ITankModeTankPlatform>() : nullptr;
  // Being below a platform is not enough. The part must be in the platform's own list, or it
  // counts as the weapon.
  bool isPlatform =
      platform && std::ranges::any_of(platform->Parts(), [this](auto part) { return part.Get() == this; });
  statistics.SetLostCause(isPlatform ? LostCause::TankKilled : LostCause::WeaponKilled);
  // In tank mode the first loss counts as the platform's or the weapon's. Later losses, and all
  // losses in other modes, count as KillByEnemy.
  GoldOffersModule::OfferTermFulfilled(isPlatform         ? OfferTermsType::TankPlatformKilled
                                       : isTanksFirstLoss ? OfferTermsType::WeaponKill
                                                          : OfferTermsType::KillByEnemy);
}

void SimpleWeaponPart::OnDestroyed() {
  WeaponPart::OnDestroyed();
  // The delayed call from ProjectileReact holds a plain pointer to this part and must not run
  // after it is gone.
  reactTween.Kill();
}
