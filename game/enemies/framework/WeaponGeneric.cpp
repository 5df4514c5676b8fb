#include "game/enemies/framework/WeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/island/FloatingIsland.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

void WeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  levelProjectileControl = projectileControl;
  weaponController = controller;
  gameSide = controller.weaponSide;
  isDestroyed = false;
  if (weaponParts.empty()) weaponParts = GetAllBelow<WeaponPart>(Inactive::Include);
  for (const Ref<WeaponPart>& part : weaponParts) part->InitPart(*this);
  if (controller.partForCheckWeaponCanGetDamage)
    partForCheckWeaponCanGetDamage = controller.partForCheckWeaponCanGetDamage;
}

void WeaponGeneric::SpawnWeapon() {
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->ResetPart(true);
    if (part->frozenDependency) part->frozenDependency->UnfreezeDependency();
  }
  isDestroyed = isUnderBlackHoleEffect = isGhostEffectActive = false;
}

// A wreck falls apart, and its controller takes it away.
void WeaponGeneric::WeaponDestroyed() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
  weaponController->WeaponDestroyed();
  if (Ref<FloatingIsland> island = GetBelow<FloatingIsland>()) island->Fall();
  if (weaponController->IsWeaponStatic) CallAfter(0.1f, Clock::Real, this, [this] { FlyBrokenPart(); });
}

namespace {

// By chance; no launcher, unless there is hardly anything else.
const WeaponPart& DrawPart(const std::vector<Ref<WeaponPart>>& parts) {
  Ref<WeaponPart> part;
  for (int draws = 0; draws < 11 && (!part || part->PartIsLauncher); draws++)
    part = parts[static_cast<size_t>(Random::Shared().Range(0, static_cast<int>(parts.size())))];
  return *part;
}

void ShowFlyingPiece(const WeaponPart& part) {
  Ref<SceneObject> effect = ObjectPools::WithInit(EffectManager::GetEffect(EffectManager::EffectsType::BrokenPart))
                                .WithPosition(part.transform.Position())
                                .WithAutoReturn(3, false)
                                .GetOrCreate();
  effect->Get<Animator>()->Play("BrokenPart_Fly_" + std::to_string(Random::Shared().Range(1, 4)));
  effect->GetBelow<SpriteRenderer>()->sprite = part.destroyedPart->particleList.front()->Get<SpriteRenderer>()->sprite;
  SoundsManager::PlaySound("BrokenPartFlyToCamera");
}

}  // namespace

// A piece of a thorough wreck flies at the player, who gets some accuracy for it; once a minute at most.
void WeaponGeneric::FlyBrokenPart() const {
  auto broken =
      std::count_if(weaponParts.begin(), weaponParts.end(), [](const auto& part) { return part->IsDestroyed(); });
  if (broken <= static_cast<int>(weaponParts.size()) / 2 || Time::game < NextTimeToBrokenPartFly) return;

  const WeaponPart& part = DrawPart(weaponParts);
  bool hasPieces = part.destroyedPart && !part.destroyedPart->particleList.empty();
  bool isInView = InfoGameplayController::instance->CheckPosEntryInBounds(part.transform.Position());
  if (!hasPieces || part.partMaterial == WeaponPartMaterial::Metal || !isInView) return;

  NextTimeToBrokenPartFly = Time::game + 60;
  Global::StatisticController::Instance().amountBonusPercentageAccuracy += 5;
  ShowFlyingPiece(part);
}

void WeaponGeneric::OnHitPart(WeaponPart&, float hitForce) {
  Ref<FloatingIsland> island = GetBelow<FloatingIsland>();
  if (island && !isDestroyed) island->Rock(hitForce);
}

void WeaponGeneric::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void WeaponGeneric::OnPartUnFrozen(WeaponPart& part) {
  if (part.frozenDependency) part.frozenDependency->UnfreezeDependency();
}

void WeaponGeneric::DestroyAllWeaponPart() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (!part->IsDestroyed()) part->PartDestroyed(false);
}

bool WeaponGeneric::CheckTowerShieldIsActive() const {
  return weaponController && weaponController->IsTowerShieldActive();
}

bool WeaponGeneric::CheckAbilities(WeaponSpecialAbilities ability) const {
  return std::find(weaponSpecialAbilities.begin(), weaponSpecialAbilities.end(), ability) !=
         weaponSpecialAbilities.end();
}

bool WeaponGeneric::IsWeaponActive() const { return weaponController->IsWeaponEnabled; }

bool WeaponGeneric::IsWeaponInsideCameraView(float rightOffset) const {
  Rect view = Camera::Main()->View();
  Vector2 place = weaponParts.empty() ? transform.Position() : weaponParts.front()->transform.Position();
  return place.x >= view.Min().x && place.x <= view.Max().x - rightOffset && place.y >= view.Min().y &&
         place.y <= view.Max().y;
}

}  // namespace Logic::Weapon
