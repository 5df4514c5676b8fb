#pragma once
#include <memory>

#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/SortingLayers.h"

// Where something lies in the world, for as long as it stands still: each frame asks all there are.
class KeptBounds {
 public:
  template <class Find>
  const Rect& For(const Transform& transform, const Find& find) {
    uint32_t now = transform.Pose();
    if (now != 0 && now == pose) return bounds;
    bounds = find(transform.ToWorld());
    pose = now;
    return bounds;
  }
  void Forget() { pose = 0; }

 private:
  Rect bounds;
  uint32_t pose = 0;
};

// Whatever a scene object shows.
class Renderer : public Component {
 public:
  SortingLayerName sortingLayer = "Default";
  int order = 0;  // -32768 to 32767 within the sorting layer
  Color color;
  Ref<Material> material;
  MaskInteraction mask = MaskInteraction::None;
  FIELDS(Renderer, Component, sortingLayer, order, color, material, mask)
  Renderer();

  virtual Rect Bounds() const = 0;  // in the world
  virtual void Draw(DrawList& list) const = 0;
  // Asks for the pictures that it will need once it shows something.
  virtual void Prepare(DrawList& list) const { Draw(list); }
  // Once a frame, drawn or not, while its object stands where it is drawn: for what it leaves behind there. Whoever
  // leaves nothing is not asked again.
  virtual bool Follow() { return false; }

  // By an active camera, also without a display. OnSeen and OnUnseen tell the components of its object.
  bool IsSeen() const;
  // A copy for this renderer alone, made at the first call.
  Material& OwnMaterial();

  // Derived classes that override these call them too.
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  static Rect BoundsOf(std::span<const Vector3> places, float margin = 0);
  DrawStyle Style(Texture* texture = nullptr) const;

 private:
  friend class Drawing;
  void TellSeen(bool now);
  bool seen = false;
  std::unique_ptr<Material> own;
  Ref<Material> ownOf;  // what the own one is a copy of; it counts only while that is still the renderer's
};
