#pragma once

class Transform;

// What the guns of all bosses do alike.
namespace BossGunnery {

float RechargeFactor();  // above 1 in a simplified level
// One frame's turn towards a local angle; true, and no turn, when it is on target.
bool TurnOnto(Transform& barrel, float angle);
void ShowCannonShot(const Transform& muzzle);

}  // namespace BossGunnery
