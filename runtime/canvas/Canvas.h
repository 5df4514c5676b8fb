#pragma once
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/graphics/SortingLayers.h"

class Camera;
class DrawList;
class Graphic;

ENUM(CanvasMode, Over, Camera, World)

// The ground on which interface elements are drawn, in the order of their tree. Over all: a unit of the world is a
// pixel there. Through a camera it fills that camera's view; in the world it lies where its transform puts it. One
// below another canvas is drawn in its place in the tree, unless it overrides the sorting. Disabled, it only hides.
class Canvas : public Component {
 public:
  CanvasMode mode = CanvasMode::Over;
  Ref<::Camera> camera;  // none: the main one
  SortingLayerName sortingLayer = "Default";
  int order = 0;
  bool overridesSorting = false;
  // As many units fit on the screen at least, each way; a scale factor that is set counts instead.
  Vector2 referenceResolution{1600, 900};
  FIELDS(Canvas, Component, mode, camera, sortingLayer, order, overridesSorting, referenceResolution, scaleFactor)

  RectTransform& rect;
  Canvas();

  // Pixels per unit.
  float ScaleFactor() const;
  void SetScaleFactor(float factor);

  Canvas& Root();
  bool IsRoot() { return &Root() == this; }
  bool SortsForItself() { return overridesSorting || IsRoot(); }
  // The nearest above an element, or nothing.
  static Ref<Canvas> Of(const Component& element);
  // All that sort for themselves, the lowest first.
  static std::vector<Ref<Canvas>> InDrawingOrder();

  // A graphic as it shows: with what the canvas, groups and masks above it make of it.
  struct Shown {
    Graphic& graphic;
    Canvas& canvas;  // the nearest
    CanvasGroup::Sum group;
    std::optional<::Rect> clip;  // in the world
  };
  // All that this canvas draws, in that order; those that sort for themselves are left out.
  void EachShown(const std::function<void(const Shown&)>& visit);

  // The camera that shows it; none when it lies over all.
  Ref<::Camera> View();
  void Draw(DrawList& list);

  // From a pixel of the screen to the world of this canvas and back.
  Vector3 PixelToWorld(Vector2 pixel);
  Vector2 WorldToPixel(Vector3 place);

  // Sizes and places are up to date after this, layouts included.
  static void UpdateAll();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  bool IsShown() const;  // no canvas above hides it
  void FillScreen();
  void Lie(Vector3 place, const Quaternion& rotation, Vector2 size, float scale);
  std::array<int, 3> DrawingOrder();
  float scaleFactor = 0;  // 0: by the reference resolution
};
