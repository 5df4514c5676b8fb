/*
 * Guards a circle offset from the wearer: each frame, the first enemy shot that passes CanStrike
 * is repelled under a lightning ray, and a routine then holds off further strikes until the
 * recharge is over. OnStart must run first, as it sets the circle's centre and creates the battery
 * where the ray begins. The flag isRecharge ties the strike check, the routine and OnDisabled
 * together, while frost dims the glows and also holds strikes back.
 */
#include "game/abilities/armour/TeslaArmourModule.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

void TeslaArmourModule::OnStart() {
  // The centre is worked out once, here: a wearer at (1, 2) guards a circle around (9, 5).
  teslaCentrePos = Vector2(transform.Position()) + Vector2{offsetX, offsetY};
  teslaBattery = SceneObject::Create("TeslaBattery", transform);
  teslaBattery->transform.SetPosition(Vector2(transform.Position()) + Vector2{-0.8f, 2.9f});
  DressBattery();
  ScaleGlows(1, 0);
}

void TeslaArmourModule::DressBattery() {
  for (const Ref<SpriteRenderer>& piece : GetAllBelow<SpriteRenderer>()) {
    if (piece->Name() != "Cloak") continue;
    teslaBackpack = piece->object;
    if (auto wardrobe = Logic::Global::ClothesManager::instance) piece->sprite = wardrobe->GetPlayerCloack(clotheIndex);
  }
  Ref<Transform> holder = transform.Find("body/body_holder");
  // Without this holder no glows are made, which is why ScaleGlows tests each one.
  if (!holder) return;
  Vector3 place = teslaBattery->transform.Position();
  batteryParticle = Copy(Content::LoadTemplate("Effects/Armours/Tesla/PowerArmorBattery"), place, {}, holder);
  bodyParticle =
      Copy(Content::LoadTemplate("Effects/Armours/Tesla/PowerArmorBody"), place + Vector3(1, -1), {}, holder);
}

void TeslaArmourModule::ScaleGlows(float scale, float seconds) {
  for (const Ref<SceneObject>& glow : {batteryParticle, bodyParticle})
    if (glow) ScaleTo(glow->transform, scale, seconds);
}

void TeslaArmourModule::OnFrame() {
  CheckProjectiles();
  CheckFrost();
}

// The recharge ends with its object, so it must not be waited for.
void TeslaArmourModule::OnDisabled() {
  StopRoutines();
  if (std::exchange(isRecharge, false)) ScaleGlows(1, 1);
}

void TeslaArmourModule::CheckProjectiles() {
  if (isRecharge || IsCharacterFrozen() || !InfoGameplayController::instance) return;
  // The loop ends with the first strike, so one charge costs the enemy one shot.
  for (Ref<Logic::Projectile::BaseProjectile> shot : InfoGameplayController::instance->enemysProjectiles)
    if (shot && CanStrike(*shot)) return Strike(*shot);
}

bool TeslaArmourModule::CanStrike(const Logic::Projectile::BaseProjectile& shot) const {
  Vector2 place = shot.transform.Position();
  if (Distance(place, teslaCentrePos) > radius || shot.IsStuck) return false;
  // The lower left quarter is left out: with the centre at (9, 5), a shot at (8, 4) passes by, but
  // one at (8, 6) can be struck.
  if (place.x <= teslaCentrePos.x && place.y <= teslaCentrePos.y) return false;
  if (shot.projectileType == ProjectileType::FrozenVortex) return false;
  if (shot.relatedDisabler && shot.relatedDisabler->ClearStarted()) return false;
  if (!shot.ContactsDetector) return false;
  // A shot without damage data counts as one that does not ignore the lightning.
  return !shot.ContactsDetector->damagesData || !shot.ContactsDetector->damagesData->HasTeslaIgnore;
}

void TeslaArmourModule::Strike(Logic::Projectile::BaseProjectile& shot) {
  auto settings = Logic::Projectile::RepelSettings::Repel2();
  settings.changedLaunchSize = GameSide::Player1;
  shot.Repel(settings);

  SoundsManager::PlaySound("Tesla_Lightning");
  auto ray = EffectManager::GetEffect(EffectManager::EffectsType::LightningRay, transform.Position(), 0.1f, false)
                 ->Get<LightningRayController>();
  ray->transform.SetParent(transform);
  ray->SetSides(teslaBattery->transform, shot.transform, 0.2f);
  // The circle's centre lies 8 units to the side, so the ray's reach is the radius plus that
  // offset.
  ray->SetMaxDistance(radius + offsetX);
  StartRoutine(Recharging());
}

Routine TeslaArmourModule::Recharging() {
  isRecharge = true;
  ScaleGlows(0, 1);
  co_await Seconds(recharge);
  // If the wearer is frozen when the time is up, the recharge lasts until he thaws.
  co_await While([this] { return IsCharacterFrozen(); });
  ScaleGlows(1, 1);
  isRecharge = false;
}

void TeslaArmourModule::CheckFrost() {
  // Only a change of state gets past this line, so the frozen look is not added again every frame.
  if (IsCharacterFrozen() == isFrozen) return;
  isFrozen = !isFrozen;
  if (teslaBackpack) isFrozen ? FrozenLook::AddTo(*teslaBackpack) : FrozenLook::RemoveFrom(*teslaBackpack);
  ScaleGlows(isFrozen ? 0 : 1, 1);
}
