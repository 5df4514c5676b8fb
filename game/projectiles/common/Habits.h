#pragma once
#include "runtime/object/SceneObject.h"

enum class AchievementType : int;
class Body;
class Collider;
class PointEffector;
namespace Logic::Global {
class LevelProjectileControll;
}

// What many kinds of projectile do in the same way.
namespace Logic::Projectile {

class BaseProjectile;

constexpr int splashLayers = ~(1 << 2);  // all but those that ask to be left out
constexpr float blastSeconds = 0.2f;     // from a blast to the return: so long it pushes

// The effector stands on a child, so that its wide trigger is not taken for the projectile's own.
Ref<PointEffector> FindPush(const Component& projectile);
Routine Pulse(Ref<PointEffector> push, float seconds = 0.25f);
void ScalePush(PointEffector& push, float factor);

void CountLaunch(const BaseProjectile& projectile, AchievementType type);  // if it is the player's

// The second shot of those that fly in pairs.
Ref<BaseProjectile> TakeCompanion(Ref<Global::LevelProjectileControll> pools);

// Before a flight and after it, an explosive neither pushes nor hurts.
void MakeHarmless(bool& isDetonated, PointEffector& push, Collider& blast);

// For a blast: it touches nothing more, and stays where it is.
void StandStill(BaseProjectile& projectile);

// From a place to the nearest point of what that object's colliders cover; nothing when it lies within one.
Vector2 WayInto(const SceneObject& target, Vector2 place);

// What was stuck in something falls freely again.
void ComeLoose(BaseProjectile& projectile);

// Turns its x axis along its way, and so many degrees further.
void FaceAlongFlight(Body& body, float further = 0);
bool IsBeyondTheSides(const Transform& transform);

bool HasAnyTag(const SceneObject& object, std::initializer_list<const char*> tags);
bool IsOfSameSide(const BaseProjectile& projectile, const SceneObject& other);  // and a projectile
bool IsHardLanding(const Contact& contact, const char* tag);
void ChipIfWreckage(const SceneObject& met);
bool ClinkIfSteel(const SceneObject& met);
float SteelFactor(const BaseProjectile& projectile);  // how much harder iron hits than its speed says

}  // namespace Logic::Projectile
