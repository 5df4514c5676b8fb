#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Skills {

// A copy that belongs to no pool, and is destroyed after its flight: parked as the player's, but as no shot of his.
Ref<Projectile::BaseProjectile> MakeLooseProjectile(Ref<SceneObject> pattern, Vector3 place);

}  // namespace Logic::Skills
