#include "game/combat/part/WeaponPart.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Smoothing.h"

// A straight line from its object to another: a spring or a cable of a vehicle. It is gone for good once one of the
// parts that hold it is lost.
class SpringLineRenderer : public Component {
 public:
  Ref<Transform> destinationPoint;
  Vector3 offset;           // of the far end
  bool scaleWidth = false;  // width and offset follow the object's scale
  FIELDS(SpringLineRenderer, Component, destinationPoint, offset, scaleWidth)

  void OnCreated() override;
  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<LineRenderer> springRenderer;
  Ref<ISpringAttachPartsController> springAttachPartsController;
  float initialWidth = 0;
  bool isAnyAttachPartsDisabled = false;
};

void SpringLineRenderer::OnCreated() {
  springRenderer = Get<LineRenderer>();
  initialWidth = springRenderer->width;
}

void SpringLineRenderer::OnStart() { springAttachPartsController = GetAbove<ISpringAttachPartsController>(); }

void SpringLineRenderer::OnFrame() {
  if (!springAttachPartsController) return;
  for (const auto& part : springAttachPartsController->GetAttachedToStringParts())
    if (!part || !part->GetSceneObject()->IsActive()) isAnyAttachPartsDisabled = true;
  if (isAnyAttachPartsDisabled) return object.SetActive(false);

  springRenderer->inWorld = true;
  springRenderer->points = {Smoothing::PlaceOf(transform), Smoothing::PlaceOf(*destinationPoint) +
                                                               (scaleWidth ? transform.VectorToWorld(offset) : offset)};
  if (scaleWidth) springRenderer->width = std::abs(initialWidth * transform.WorldScale().x);
}
