#pragma once
#include <functional>

#include "tools/source/director/eyes/Still.h"

class DrawList;
class SceneObject;

// Takes photos. For a part of the world it has a camera of its own, so that the game notices nothing.
class Lens {
 public:
  // What the next frame shows.
  static Still OfScreen(const std::string& caption);
  // At least this part of the world, without the interface.
  static Still OfWorld(Rect view, int width, int height, const std::string& caption);
  // Only what "draw" adds, on a plain ground.
  static Still InStudio(Rect view, int width, int height, const std::string& caption,
                        std::function<void(DrawList&)> draw);

  // Around the sprites of an object and those below it, else around its colliders; also of a template.
  static Rect BoundsOf(const SceneObject& top);
  static void DrawTemplate(DrawList& list, const SceneObject& top);
};
