#pragma once
#include "runtime/object/SceneObject.h"

class Sprite;

// What the authoring tools share.
namespace SpritePieces {

// None for an empty path.
std::vector<Ref<Sprite>> OfAtlas(const std::string& path);

// An object named after the sprite, which shows it and has a body of its shape.
SceneObject& Make(Ref<Sprite> sprite, Ref<Transform> parent, int order, float mass, const std::string& tag);

}  // namespace SpritePieces
