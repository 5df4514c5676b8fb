/*
 * Destroys the player's tank when a part of the player's side touches the trigger. The touched
 * part only serves as a test: what gets destroyed is taken from the level's current tank.
 */
#include "game/modes/tank/traps/PlayerTankDeathTrigger.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/components/TriggerEnter2DEvent.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

void PlayerTankDeathTrigger::OnCreated() {
  deathTrigger = Get<TriggerEnter2DEvent>();
  deathTrigger->TriggerEnter.Add(this, &PlayerTankDeathTrigger::OnDeathTriggerEnter);
}

void PlayerTankDeathTrigger::OnDestroyed() {
  if (deathTrigger) deathTrigger->TriggerEnter.Remove(this, &PlayerTankDeathTrigger::OnDeathTriggerEnter);
}

void PlayerTankDeathTrigger::OnDeathTriggerEnter(TriggerEnter2DEvent&, Collider& collider) {
  if (IsPlayerTank(collider)) DestroyPlayerTank();
}

bool PlayerTankDeathTrigger::IsPlayerTank(Collider& collider) {
  if (!collider.object.HasTag("CatapultPart")) return false;
  Ref<Body> body = collider.GetBody();
  // A collider attached to a body is judged by the part on the body's object, one without a body
  // by its own.
  Ref<WeaponPart> part = (body ? body->object : collider.object).Get<WeaponPart>();
  return part && part->GetWeaponSide() == GameSide::Player1;
}

void PlayerTankDeathTrigger::DestroyPlayerTank() {
  if (!TankModeLevelLogic::Instance || !TankModeLevelLogic::Instance->CurrentPlayerTank) return;
  // Stops at the first critical part, so one touch destroys a single part. Without a critical part
  // nothing happens.
  for (const Ref<WeaponPart>& part : TankModeLevelLogic::Instance->CurrentPlayerTank->Platform()->WeaponParts())
    if (part && part->isCriticalPart) return part->PartDestroyed(false);
}
