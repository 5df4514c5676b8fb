#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include "runtime/math/Color.h"
#include "runtime/math/Matrix.h"
#include "runtime/object/Enum.h"

class Material;
class Texture;

// Whether something shows everywhere, or only inside or outside of sprite masks.
ENUM(MaskInteraction, None, Inside, Outside)

// Where in the order and with what a piece is drawn.
struct DrawStyle {
  int layer = 0;  // SortingLayers::Number
  int order = 0;
  Texture* texture = nullptr;    // none: plain colour
  Material* material = nullptr;  // none: the standard one
  MaskInteraction mask = MaskInteraction::None;
  Rect clip;         // in screen pixels; without a size it clips nothing
  int maskStep = 0;  // +1 and -1: the piece is not seen, but begins or ends a mask
  // Of the sorting group that it is drawn with, if any.
  int groupId = 0, groupLayer = 0, groupOrder = 0;
  bool operator==(const DrawStyle&) const = default;
};

struct Vertex {
  Vector3 place;
  Vector2 texture;       // 0 to 1, v upwards
  uint32_t color = ~0u;  // PackColor
  uint8_t slot = 0;      // filled by the list
  // 0: the texture is a picture. Otherwise it holds distances to an edge, and what is at least this far inside is
  // drawn.
  uint8_t edge = 0;
  uint16_t unused = 0;
};
uint32_t PackColor(const Color& color);

// All that one view shows. It is drawn strictly by sorting layer, then order, then order of arrival; neighbours share a
// draw call.
class DrawList {
 public:
  // Of the screen, for one unit of the view: how sharp things need to be.
  explicit DrawList(float pixelsPerUnit) : pixelsPerUnit(pixelsPerUnit), leastPixelsPerUnit(pixelsPerUnit / 2) {}
  const float pixelsPerUnit;
  // What is smaller is likely to be growing: its pictures are not made for less than this.
  float leastPixelsPerUnit;
  float SharpnessAlong(const Vector3& axis) const {
    return std::max(axis.Length() * pixelsPerUnit, leastPixelsPerUnit);
  }

  // Corners in the order lower left, lower right, upper right, upper left.
  void AddQuad(const DrawStyle& style, const std::array<Vertex, 4>& corners);
  // Each three indices are a triangle; both of its faces are seen.
  void Add(const DrawStyle& style, std::span<const Vertex> vertices, std::span<const uint32_t> triangles);

  // Needs a surface. The matrix leads to -1 … 1 across and up the target. Returns the number of draw calls.
  int Draw(const Matrix& toTarget);

 private:
  struct Piece {
    DrawStyle style;
    uint32_t firstVertex, vertexCount, firstIndex, indexCount;
    Vector3 least{INFINITY, INFINITY, INFINITY}, most{-INFINITY, -INFINITY, -INFINITY};  // of the places of its corners
  };
  struct Seated;
  Piece& PieceFor(const DrawStyle& style);
  std::vector<Piece> pieces;
  std::vector<Vertex> vertices;
  std::vector<uint32_t> indices;  // from the first vertex of their piece
};
