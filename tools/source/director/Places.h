#pragma once
#include "runtime/object/SceneObject.h"

// Finds things in the scene as a script names them: by the end of their path, such as "Menu/Play". "(Clone)" may be
// left out.
class Places {
 public:
  static Ref<SceneObject> Find(const std::string& path);
  // Fails with the reason when there is no such active object.
  static SceneObject& Get(const std::string& path);
  static SceneObject& GetEvenInactive(const std::string& path);  // an active one if there is one
  // By its path below Prefabs/; fails with the nearest that there is.
  static SceneObject& Template(const std::string& path);
  static std::string PathOf(const SceneObject& object);

  // The pixel in the middle of it.
  static Vector2 PixelOf(SceneObject& object);
  // Fails when something else would get the touch.
  static void CheckTouchable(SceneObject& object, Vector2 pixel);

  // The lettering on it or below it.
  static std::string TextOn(const SceneObject& object);
  // A line an object, as the director's log shows them.
  static std::string Describe(const SceneObject& top);
};
