#pragma once
#include "runtime/math/Vector.h"

// Places in a level are given as shares of the view with the player on the left. These hold for either hand.
namespace LevelView {

Vector2 ToWorld(Vector2 share);
Vector2 ToShare(Vector2 place);
// For what drives or stands: never below the turf.
Vector2 ToGround(Vector2 share);
// For an island: never over the player's weapon, where its rock would keep every shot off whoever stands on it.
Vector2 ToIsland(Vector2 share, Vector2 weapon);
// The whole rock of an island there: any lower, and half of it is sunk behind the road.
bool IsOverRoad(Vector2 island);
// How much wider than an ordinary phone's the view is, and never below 1: what has to reach across the field must do so
// as much farther, for the enemies halt at shares of the view.
float Breadth();

}  // namespace LevelView
