#pragma once
#include "runtime/object/SceneObject.h"

enum class GameSide : int;
class MaskController;
class WeaponPart;

// The steps that all frost charges share.
namespace Frost {

// Shows the burst. It stays as long as the longest freeze, for it carries the mask.
Ref<SceneObject> Burst(Vector2 place, GameSide side);
Ref<MaskController> MaskOf(Ref<SceneObject> burst);
// A burst grows half as much as its charge.
inline float Growth(const Transform& charge) { return 1 + (charge.LocalScale().x - 1) * 0.5f; }

// Of a unit that now flies and now drives, the part for the present way; of any other, itself.
Ref<WeaponPart> Routed(Ref<WeaponPart> part);
// A flier freezes all at once. False for a part that is to be frozen by itself.
bool FreezeAsWhole(WeaponPart& part);
void MaskUnit(MaskController& mask, WeaponPart& part, float size);

}  // namespace Frost
