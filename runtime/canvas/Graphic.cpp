/*
 * Binds a graphic to the RectTransform found for its transform.
 */
#include "runtime/canvas/Graphic.h"

Graphic::Graphic() : rect(RectTransform::Of(transform)) {}
