#pragma once
#include "runtime/object/SceneObject.h"

// What the screen tells about the interface.
namespace AutoPlay::Sight {

bool IsScene(std::string_view name);
bool IsLoading();
int Gold();

// An active object by the end of its path, such as "Menu/Shop"; "(Clone)" may be left out.
Ref<SceneObject> Find(std::string_view path);
bool StandsAt(const SceneObject& object, std::string_view path);
// The first of that name below an object that a finger can press.
Ref<SceneObject> ButtonOn(const SceneObject& top, std::string_view name);
// The topmost of those that dim the scene.
Ref<SceneObject> Window();
bool IsCalled(const SceneObject& object, std::string_view name);

Vector2 Pixel(float shareFromLeft, float shareFromBelow);
Vector2 PixelOf(SceneObject& object);  // its middle
bool CanTouch(Ref<SceneObject> element);

}  // namespace AutoPlay::Sight
