/*
 * Holds the steps of a frost hit: the burst is shown, its mask is fetched, the struck part is
 * resolved to the one in use, and then either a whole flier is frozen or the caller freezes the
 * part by itself. MaskUnit sizes the mask and decides whether it follows the unit or hangs on the
 * struck part.
 */
#include "game/combat/frost/Frost.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"

namespace Frost {

Ref<SceneObject> Burst(Vector2 place, GameSide side) {
  // The extra 0.1 keeps the burst, and with it the mask, a little beyond the freeze.
  Ref<SceneObject> burst = EffectManager::GetEffect(EffectManager::EffectsType::FrozenExplosion, place,
                                                    GameConsts::frozenDuration + 0.1f, false);
  if (Ref<ParticleEmitControl> control = burst->Get<ParticleEmitControl>()) control->InitializeParticle(side);
  return burst;
}

Ref<MaskController> MaskOf(Ref<SceneObject> burst) {
  // The mask must be child 0, where FrozenExplosionEffect puts it. A null or childless burst gives
  // null.
  return burst && burst->transform.ChildCount() > 0 ? burst->transform.Child(0)->Get<MaskController>() : nullptr;
}

Ref<WeaponPart> Routed(Ref<WeaponPart> part) {
  auto* router = dynamic_cast<RouterMixWeaponPart*>(part.Get());
  return router ? router->GetPartForRouting() : part;
}

bool FreezeAsWhole(WeaponPart& part) {
  if (auto* flying = dynamic_cast<FlyingPart*>(&part)) {
    flying->FrozeAllPartsAtWeapon();
    return true;
  }
  auto* router = dynamic_cast<RouterMixWeaponPart*>(&part);
  if (!router) return false;

  const Logic::Weapon::MixWeaponGeneric& unit = *router->MainController();
  // The index is checked for -1 first, as the loop below uses the flying controller without a
  // test.
  if (unit.weaponStatus != MixWeaponStatus::Fly || unit.GetControllerIndexByType(MixWeaponStatus::Fly) == -1)
    return true;
  // One flying part is enough, since it freezes the whole weapon. The recursion goes one level
  // deep, because that part takes the first branch.
  for (const Ref<WeaponPart>& own : unit.GetControllerByType(MixWeaponStatus::Fly)->weaponParts)
    if (dynamic_cast<FlyingPart*>(own.Get())) return FreezeAsWhole(*own);
  return true;
}

// The pieces of a moving boss go their own ways, so there the mask hangs on the one that was hit.
void MaskUnit(MaskController& mask, WeaponPart& part, float size) {
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  bool moves = unit && unit->WeaponController() && !unit->WeaponController()->IsWeaponStatic;
  bool hangsOnPart = moves && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss) && !part.isPartRotating;
  // The -1 asks for the usual duration of the unit's side. SetMask runs before the new parent is
  // set, as it records the present parent as the one to restore.
  mask.SetMask(unit, hangsOnPart, size, -1);
  if (hangsOnPart) mask.transform.SetParent(part.transform);
}

}  // namespace Frost
