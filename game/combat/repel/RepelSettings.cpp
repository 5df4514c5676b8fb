/*
 * Builds the presets on top of one another: each starts from Default or Repel2 and changes only
 * what differs.
 */
#include "game/combat/repel/RepelSettings.h"

namespace Logic::Projectile {

RepelSettings RepelSettings::Default() {
  RepelSettings settings;
  settings.changeLaunchgedSize = true;
  settings.changedLaunchSize = GameSide::AI;
  settings.velocityScaler = -1.0f;
  // Has no say by itself, as addTorque stays off here; Repel2 turns it on.
  settings.torque = 1400;
  settings.disableIgnoringShields = true;
  return settings;
}

RepelSettings RepelSettings::Repel() {
  RepelSettings settings = Default();
  // A speed of 10 comes back as -6, before up to 2 is added either way.
  settings.velocityScaler = -0.6f;
  settings.additionalVelocity = RangedFloat(-2, 2);
  return settings;
}

RepelSettings RepelSettings::Repel2() {
  RepelSettings settings = Default();
  settings.addTorque = settings.restoreGravityScale = true;
  return settings;
}

RepelSettings RepelSettings::RepelInRandomSide() {
  RepelSettings settings = Default();
  settings.velocityScaler = {RangedFloat(-1, 0), RangedFloat(-1, 1)};
  settings.restoreGravityScale = true;
  return settings;
}

RepelSettings RepelSettings::RepelAndRotation() {
  RepelSettings settings = Repel2();
  settings.integerVelocityScaler = true;
  // Floored, a draw of -0.3 becomes -1 and one of 0.5 becomes 0; ending at 0.9 keeps 1 out of
  // reach.
  settings.velocityScaler = RangedFloat(-1, 0.9f);
  settings.torque = 5000;
  return settings;
}

}  // namespace Logic::Projectile
