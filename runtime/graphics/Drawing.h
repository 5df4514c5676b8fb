#pragma once
#include <deque>
#include <vector>

#include "runtime/graphics/Workshop.h"
#include "runtime/object/Ref.h"

class Camera;
class DrawList;
class Renderer;

// Draws the frame: every active camera in its order, then what lies over all of them.
class Drawing {
 public:
  // For parts of the runtime that draw what is no Renderer, such as canvases. Asked once for each camera, and last
  // without a camera for what lies over all: there a unit is a pixel, counted from the lower left corner.
  static bool Hook(void (*add)(DrawList& list, const Camera* camera));

  static int DrawCalls();  // in the last frame that was drawn
  static int Frames();     // that were drawn so far
  // For whoever has shown much and is gone: its pictures go in the next frames, unless something else shows them.
  static void DropUnseen();
  // Behind a cover, once the old scene is gone and before the next is there: its pictures make room at once.
  static void DropOldScene();

 private:
  friend class Camera;
  friend class Renderer;
  // In the order of their creation, which is the order in which equals are drawn.
  static std::vector<Renderer*>& Renderers();
  static std::vector<Renderer*>& Followers();  // those that leave something behind where they are drawn
  static std::vector<Camera*>& Cameras();
  // Those that have come to be and whose pictures may still have to be made.
  static std::deque<Ref<Renderer>>& Fresh();

  static void Frame();
  static void TellWhoIsSeen();
  static void Draw(const Camera& camera);
  static void Show(Workshop::Patience patience);
  static void PrepareFresh();
  static const bool hooked;
};
