#include "game/level/props/lines/SpringLineRenderer.h"

#include "game/combat/part/WeaponPart.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "runtime/graphics/renderers/LineRenderer.h"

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
  springRenderer->points = {transform.Position(),
                            destinationPoint->Position() + (scaleWidth ? transform.VectorToWorld(offset) : offset)};
  if (scaleWidth) springRenderer->width = std::abs(initialWidth * transform.WorldScale().x);
}
