/*
 * Keeps renderers on Drawing's lists from OnEnabled to OnDisabled and supplies what derived ones
 * share. Style gathers sorting, mask and material for a draw call, taking the copy that
 * OwnMaterial made if there is a valid one. TellSeen records visibility and passes it on to the
 * object's components.
 */
#include "runtime/graphics/renderers/Renderer.h"

#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/SortingLayers.h"
#include "runtime/graphics/renderers/SortingGroup.h"

Renderer::Renderer() { Drawing::Fresh().push_back(this); }

void Renderer::OnEnabled() {
  std::vector<Renderer*>& all = Drawing::Renderers();
  // The search needs a list sorted by Id, and inserting at its result keeps it so, in whatever
  // order objects are enabled.
  all.insert(std::upper_bound(all.begin(), all.end(), this, [](Renderer* a, Renderer* b) { return a->Id() < b->Id(); }),
             this);
  Drawing::Followers().push_back(this);
}
void Renderer::OnDisabled() {
  std::erase(Drawing::Renderers(), this);
  std::erase(Drawing::Followers(), this);
  seen = false;
}

bool Renderer::IsSeen() const {
  if (!IsActive()) return false;
  const std::vector<Camera*>& cameras = Drawing::Cameras();
  return std::any_of(cameras.begin(), cameras.end(),
                     [this](Camera* camera) { return camera->Shows(*this, camera->View()); });
}

void Renderer::TellSeen(bool now) {
  seen = now;
  // A copy, so that a handler that adds a component does not upset this loop.
  std::vector<Component*> components = object.Components();
  for (Component* each : components) Guarded(each->Name().c_str(), [&] { now ? each->OnSeen() : each->OnUnseen(); });
}

Material& Renderer::OwnMaterial() {
  // Once another material is assigned, the next call replaces the copy, and references to the old
  // one dangle.
  if (own && ownOf == material) return *own;
  ownOf = material;
  own.reset(material ? Content::CopyRecord(material).Get() : Material::Make("Standard").Get());
  return *own;
}

DrawStyle Renderer::Style(Texture* texture) const {
  Material* look = own && ownOf == material ? own.get() : material.Get();
  DrawStyle style{SortingLayers::Number(sortingLayer), order, texture, look, mask, {}, 0};
  if (const SortingGroup* group = SortingGroup::Around(transform)) {
    style.groupId = group->Id();
    style.groupLayer = SortingLayers::Number(group->sortingLayer);
    style.groupOrder = group->order;
  }
  return style;
}

Rect Renderer::BoundsOf(std::span<const Vector3> places, float margin) {
  // No places give an empty rectangle, without the margin.
  if (places.empty()) return {};
  Rect bounds = Rect::Around(places);
  Vector2 edge{margin, margin};
  return Rect::Between(bounds.Min() - edge, bounds.Max() + edge);
}
