#pragma once
#include "runtime/math/Color.h"
#include "runtime/math/Vector.h"

// Where aims and blows go, for whoever wants to see them: fill in what you look for. The game itself draws nothing.
namespace Utils::DebugUtils {

inline void DrawPointer(Vector2, float /*radius*/, Color, float /*duration*/) {}
inline void DrawCircle(Vector2, float /*radius*/, int /*halfDotCnt*/) {}
inline void DrawCircle(Vector2, float /*radius*/, Color, float /*duration*/, int /*halfDotCnt*/) {}
inline void DrawCrosshair(Vector2, float /*size*/, Color, float /*duration*/) {}
inline void DrawRectangle(Vector2, Vector2 /*size*/) {}
inline void DrawRectangle(Vector2, Vector2 /*size*/, Color, float /*duration*/) {}
inline void DrawRectangle(Vector2, Vector2 /*size*/, float /*rotation*/, Color, float /*duration*/) {}
inline void DrawRectangle(const Rect&) {}
inline void DrawRectangle(const Rect&, Color, float /*duration*/) {}

}  // namespace Utils::DebugUtils
