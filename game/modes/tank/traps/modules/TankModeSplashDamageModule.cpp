/*
 * Fills a trap's blast with the numbers of its current upgrade and sets it off on demand.
 * SetUpgrade runs Initialize, which copies the model's values into the detector's data; Activate
 * then has the detector look for objects around the trap.
 */
#include "game/modes/tank/traps/modules/TankModeSplashDamageModule.h"

#include "game/combat/contacts/kinds/NewExplosiveContactsDetector.h"
#include "game/core/util/Logger.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Physics.h"
#include "runtime/text/Format.h"

void TankModeSplashDamageModule::SetUpgrade(int level) {
  upgrade = level;
  // The detector holds copies of the model's values, so a new level has to write them again.
  Initialize();
}

void TankModeSplashDamageModule::Initialize() {
  explosiveContactDetector = Get<NewExplosiveContactsDetector>();
  if (!explosiveContactDetector)
    return Dev::Logger::LogError(Format("Explosive contact detector not found for Splash damage module ({0})", Name()));
  explosiveContactDetector->Initialize(this);
  NewExplosiveDamagesData& blast = *explosiveContactDetector->damagesData;
  blast.SetMinSplashDamage(CurrentModel().minValue);
  blast.SetMaxSplashDamage(CurrentModel().maxValue);
  blast.SetDamageType(CurrentModel().valueType);
  blast.SetMaxDamageRadius(CurrentModel().maxDamageRadius);
  isInitialized = true;
}

void TankModeSplashDamageModule::Activate() {
  // Before Initialize has once found a detector, the call does nothing.
  if (isInitialized)
    explosiveContactDetector->DetectObjectsInRadius(transform.Position(), CurrentModel().maxDamageRadius,
                                                    PhysicsFilter().layers);
}
