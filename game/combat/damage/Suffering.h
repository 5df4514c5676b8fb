#pragma once
#include <functional>

#include "runtime/object/Ref.h"
#include "runtime/time/Routine.h"

class Transform;
enum class GameSide : int;

// Whether the player's slow motion slows the harm as well.
enum class HarmPace { OfTheGame, Unslowed };
HarmPace HarmPaceOf(GameSide victim);  // his enemies get no relief from it

// Whoever burns, dissolves or lies near a black hole suffers in each frame for so many seconds, and not in a pause:
// `hurt` gets the frame's share of the damage a second. A first blow that ends it all comes before the caller has the
// handle of this routine: whose object outlives that stops it then.
Routine Suffer(float seconds, float damage, HarmPace pace, std::function<void(float damage)> hurt,
               std::function<void()> end);

// How much of a black hole's damage reaches a place: all at distance 1, and nothing once it is gone.
float ReachOfBlackHole(const Ref<Transform>& hole, const Transform& victim);
