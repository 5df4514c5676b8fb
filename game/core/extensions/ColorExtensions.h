/*
 * Takes each colour by value, so the caller's own stays unchanged until the result is assigned to
 * it.
 */
#pragma once
#include "runtime/math/Color.h"

// The colour with one channel replaced.
inline Color WithR(Color color, float r) { return {r, color.g, color.b, color.a}; }
inline Color WithG(Color color, float g) { return {color.r, g, color.b, color.a}; }
inline Color WithB(Color color, float b) { return {color.r, color.g, b, color.a}; }
inline Color WithA(Color color, float a) { return color.WithAlpha(a); }
