/*
 * Ties a graphic to its transform's RectTransform for life.
 */
#include "runtime/canvas/graphics/Graphic.h"

Graphic::Graphic() : rect(RectTransform::Of(transform)) {}
