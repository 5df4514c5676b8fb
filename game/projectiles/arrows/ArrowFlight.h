#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class IHasMaterial;

// The steps that arrows and spears have in common.
namespace Logic::Projectile::ArrowFlight {

// In real seconds. It is dropped when the projectile has gone back to its pool or been used again meanwhile.
void LaterInThisFlight(BaseProjectile& arrow, float seconds, std::function<void()> call);

void JoinOwnSide(BaseProjectile& arrow);
void JoinIfPlayersWeaponShootsArrows(BaseProjectile& arrow);
// Turns its x axis to so many degrees from where it is heading.
void PointAlongFlight(BaseProjectile& arrow, float turned = 0);
bool IsFlying(const BaseProjectile& arrow);

bool IsScenery(const SceneObject& other);  // tower, obstacle, ground or ground defence
bool IsWoodenPet(const SceneObject& other);
bool IsWholeAirShip(const SceneObject& other);

// It rides with the target from now on, and touches nothing. A moment later it counts as stuck.
void Stick(BaseProjectile& arrow, Ref<Collider> tip, SceneObject& target, float moment = 0.05f);
// Takes its point into what it only brushed against: it would hang in the air beside it.
void BiteInto(BaseProjectile& arrow, const Collider& tip, const SceneObject& target);
// One that whirls or came loose may land feathers first, and would stand on them in the earth.
void TurnPointDown(BaseProjectile& arrow, const Collider& tip);
// It comes loose when that is destroyed.
void FallWith(BaseProjectile& arrow, IHasMaterial& holder);
// Blocks and barrels of the tank's road: it glances off metal and stone, and sticks in the rest until that breaks.
void MeetMaterial(BaseProjectile& arrow, Collider& tip, Collider& other,
                  const std::function<void(SceneObject&)>& stick);
// Whether the other is a shot of another side; then the arrow tumbles, and is that side's.
bool TurnOver(BaseProjectile& arrow, const SceneObject& other);
void BounceBack(BaseProjectile& arrow, const SceneObject& other);
void Ricochet(BaseProjectile& arrow, Collider& tip, bool fromSpoon);

}  // namespace Logic::Projectile::ArrowFlight
