/*
 * Collects triangles in pieces of equal style and merges these into fewer draw calls where their
 * order permits. Add and AddQuad only append to the list. Draw sorts the pieces, finds each a seat
 * in a call, copies vertices and indices over in the new order, uploads them together and has Make
 * issue the calls. Calls point at the styles inside the pieces, so the pieces must stay unchanged
 * until the last call is made. Afterwards the list is empty and its memory waits for the next one.
 */
#include "runtime/graphics/DrawList.h"

#include <GLES3/gl3.h>

#include <numeric>

#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/Shader.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"

namespace {
constexpr uint8_t noTexture = 255;

// Where on the target something lies, with a little around it for what the card rounds.
struct Area {
  Vector2 least{INFINITY, INFINITY}, most{-INFINITY, -INFINITY};
  void Take(Vector2 place) {
    least = {std::min(least.x, place.x), std::min(least.y, place.y)};
    most = {std::max(most.x, place.x), std::max(most.y, place.y)};
  }
  // Of all between two opposite corners of a box.
  static Area Of(Vector3 low, Vector3 high, const Matrix& toTarget) {
    // Each axis adds its own smaller and larger end, so the eight corners need not be mapped one
    // by one. With toTarget.x = (-2, 0) and x from 1 to 3, the ends are -6 and -2: least.x falls
    // by 6, most.x by 2.
    Area area{toTarget.place, toTarget.place};
    auto reach = [&](Vector2 one, Vector2 other) {
      area.least += {std::min(one.x, other.x), std::min(one.y, other.y)};
      area.most += {std::max(one.x, other.x), std::max(one.y, other.y)};
    };
    reach(toTarget.x * low.x, toTarget.x * high.x);
    reach(toTarget.y * low.y, toTarget.y * high.y);
    reach(toTarget.z * low.z, toTarget.z * high.z);
    return area;
  }
  bool Touches(const Area& other) const {
    // In units of the target, which is 2 across: where that is 1000 pixels wide, this is 2 pixels.
    constexpr float around = 4e-3f;
    return least.x < other.most.x + around && other.least.x < most.x + around && least.y < other.most.y + around &&
           other.least.y < most.y + around;
  }
};

// What goes to the graphics card in one call.
struct Call {
  const DrawStyle* style;
  std::vector<Texture*> textures;
  std::vector<Area> areas;  // of its pieces
  Area whole;
  size_t firstIndex = 0, indexCount = 0;

  // Only what is set once per call has to agree. Textures may differ, for they have slots, and
  // layer and order are settled by the sorting before.
  bool Takes(const DrawStyle& next) const {
    return next.material == style->material && next.mask == style->mask && next.maskStep == style->maskStep &&
           next.clip == style->clip;
  }
  // The slot of a texture, which is added when there is room; -1 when there is none.
  int SlotOf(Texture* texture) {
    // Takes up no slot, so a plain piece fits even into a call whose slots are full.
    if (!texture) return noTexture;
    auto known = std::find(textures.begin(), textures.end(), texture);
    if (known != textures.end()) return static_cast<int>(known - textures.begin());
    if (textures.size() == Shader::Slots) return -1;
    textures.push_back(texture);
    return static_cast<int>(textures.size()) - 1;
  }
  void Add(const Area& area) {
    areas.push_back(area);
    whole.Take(area.least);
    whole.Take(area.most);
  }
  // Whether it makes no difference that something comes before it.
  bool LetsPass(const DrawStyle& next, const Area& area) const {
    // A mask's begin or end changes the counts that others are tested against, so nothing moves
    // across it.
    if (style->maskStep != 0 || next.maskStep != 0) return false;
    // While the counts stay the same, a piece inside and one outside of masks cannot reach the
    // same pixel, even where their areas overlap.
    bool areApart =
        style->mask != next.mask && style->mask != MaskInteraction::None && next.mask != MaskInteraction::None;
    return areApart || !whole.Touches(area) ||
           std::ranges::none_of(areas, [&](const Area& own) { return own.Touches(area); });
  }
};

struct Seat {
  size_t call;
  int slot;
};

// Mostly in the last call. An earlier one will do when nothing since lies where the piece does.
Seat SeatFor(const DrawStyle& style, const Area& area, std::vector<Call>& calls) {
  constexpr size_t farthest = 12;
  // A piece that joins an earlier call is drawn before the later ones, so each call stepped over
  // must let it pass. With calls A and B, a third piece that fits A joins it if it stays clear of
  // B, which leaves two calls; if it touches B, a third is opened.
  for (size_t back = 1; back <= std::min(calls.size(), farthest); back++) {
    size_t at = calls.size() - back;
    int slot = calls[at].Takes(style) ? calls[at].SlotOf(style.texture) : -1;
    if (slot >= 0) return {at, slot};
    if (!calls[at].LetsPass(style, area)) break;
  }
  calls.push_back({&style, {}, {}, {}});
  return {calls.size() - 1, calls.back().SlotOf(style.texture)};
}

void Upload(const std::vector<Vertex>& vertices, const std::vector<uint32_t>& indices) {
  static unsigned buffers[2] = {0, 0};
  if (!buffers[0]) glGenBuffers(2, buffers);
  glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size() * sizeof(Vertex)), vertices.data(),
               GL_STREAM_DRAW);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)), indices.data(),
               GL_STREAM_DRAW);
  auto at = [](size_t offset) { return reinterpret_cast<const void*>(offset); };
  for (unsigned i = 0; i < 4; i++) glEnableVertexAttribArray(i);
  glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, place)));
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, texture)));
  glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), at(offsetof(Vertex, color)));
  // Slot and the edge right behind it arrive as whole numbers, while the colour above is scaled
  // from 0…255 to 0…1.
  glVertexAttribIPointer(3, 2, GL_UNSIGNED_BYTE, sizeof(Vertex), at(offsetof(Vertex, slot)));
}

// Masks are counted in the stencil buffer: what lies in at least one is inside.
void SetMask(const DrawStyle& style, Shader& shader) {
  bool writes = style.maskStep != 0;
  glColorMask(!writes, !writes, !writes, !writes);
  glUniform1f(shader.Place("leastAlpha"), writes ? 0.5f : 0);
  if (!writes && style.mask == MaskInteraction::None) return glDisable(GL_STENCIL_TEST);
  glEnable(GL_STENCIL_TEST);
  // GL_LESS compares 0 with the count and so passes from 1 upwards; GL_EQUAL passes at 0. A mask
  // itself passes anywhere. Where two masks overlap the count is 2, and ending one leaves 1, which
  // is still inside.
  glStencilFunc(writes ? GL_ALWAYS : style.mask == MaskInteraction::Inside ? GL_LESS : GL_EQUAL, 0, 0xff);
  glStencilOp(GL_KEEP, GL_KEEP, style.maskStep > 0 ? GL_INCR : style.maskStep < 0 ? GL_DECR : GL_KEEP);
}

void SetClip(const Rect& clip) {
  bool isClipped = clip.width > 0 || clip.height > 0;
  if (!isClipped && !Window::IsFrameUnseen()) return glDisable(GL_SCISSOR_TEST);
  glEnable(GL_SCISSOR_TEST);
  if (Window::IsFrameUnseen()) return glScissor(0, 0, 1, 1);
  // Rounds both edges instead of the width, so that neighbours meet. From 10.4 with a width of 5.4
  // the right edge is 15.8, which gives 10 to 16; a rounded width of 5 would end at 15. A negative
  // size would be an OpenGL error, hence the 0.
  int x = RoundToInt(clip.x), y = RoundToInt(clip.y);
  glScissor(x, y, std::max(0, RoundToInt(clip.x + clip.width) - x), std::max(0, RoundToInt(clip.y + clip.height) - y));
}

void Make(const Call& call, const Matrix& toTarget) {
  const Material* material = call.style->material;
  Shader& shader = Shader::Get(material ? material->shader : "Standard");
  shader.Use(material);
  const Vector2 flat[] = {toTarget.x, toTarget.y, toTarget.z, toTarget.place};
  glUniform2fv(shader.Place("toTarget"), 4, &flat[0].x);
  SetMask(*call.style, shader);
  SetClip(call.style->clip);
  for (size_t i = 0; i < call.textures.size(); i++) {
    unsigned texture = call.textures[i]->Name();  // first, for it may have to be made yet, on a unit of its own
    glActiveTexture(static_cast<unsigned>(GL_TEXTURE0 + i));
    glBindTexture(GL_TEXTURE_2D, texture);
  }
  // With an index buffer bound, the last argument is an offset in bytes: firstIndex 6 gives 24.
  glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(call.indexCount), GL_UNSIGNED_INT,
                 reinterpret_cast<const void*>(call.firstIndex * sizeof(uint32_t)));
}

// Lists are made anew in each frame. What has been drawn leaves its room to the next.
template <class Each>
std::vector<Each>& Room() {
  static std::vector<Each> room;
  return room;
}
template <class Each>
void LeaveRoom(std::vector<Each>& used) {
  used.clear();
  // Keeps the larger memory, so a small list does not displace what a large one left. Both vectors
  // are empty here.
  if (used.capacity() > Room<Each>().capacity()) used.swap(Room<Each>());
}
}  // namespace

uint32_t PackColor(const Color& color) {
  // The half makes the cut round to the nearest: 0.5 becomes 128. Red goes into the lowest byte,
  // the first in memory on a little-endian processor, where attribute 2 expects it.
  auto byte = [](float share) { return static_cast<uint32_t>(Clamp01(share) * 255 + 0.5f); };
  return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

DrawList::Piece& DrawList::PieceFor(const DrawStyle& style) {
  if (pieces.capacity() == 0) {
    pieces.swap(Room<Piece>());
    vertices.swap(Room<Vertex>());
    indices.swap(Room<uint32_t>());
  }
  // Only the last piece is continued, for joining an equal style further back would break the
  // order of arrival. Draw may still put both into one call.
  if (pieces.empty() || !(pieces.back().style == style))
    pieces.push_back({style, static_cast<uint32_t>(vertices.size()), 0, static_cast<uint32_t>(indices.size()), 0});
  return pieces.back();
}

void DrawList::AddQuad(const DrawStyle& style, const std::array<Vertex, 4>& corners) {
  static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
  Add(style, corners, triangles);
}

void DrawList::Add(const DrawStyle& style, std::span<const Vertex> added, std::span<const uint32_t> triangles) {
  Piece& piece = PieceFor(style);
  // Has to come before vertexCount grows: the second quad of a piece starts at 4 and gets 4, 5, 6,
  // 4, 6, 7.
  for (uint32_t index : triangles) indices.push_back(piece.vertexCount + index);
  for (const Vertex& vertex : added) {
    const Vector3& place = vertex.place;
    piece.least = {std::min(piece.least.x, place.x), std::min(piece.least.y, place.y),
                   std::min(piece.least.z, place.z)};
    piece.most = {std::max(piece.most.x, place.x), std::max(piece.most.y, place.y), std::max(piece.most.z, place.z)};
  }
  vertices.insert(vertices.end(), added.begin(), added.end());
  piece.vertexCount += static_cast<uint32_t>(added.size());
  piece.indexCount += static_cast<uint32_t>(triangles.size());
}

// Where a piece comes in the order.
struct DrawList::Seated {
  explicit Seated(const Piece& piece)
      : place(piece.style.groupId ? PlaceOf(piece.style.groupLayer, piece.style.groupOrder, false) : OwnPlaceOf(piece)),
        piece(&piece) {}

  // A mask begins and ends after everything else of its order.
  static int64_t PlaceOf(int layer, int order, bool masks) {
    // Order 3 gives 6, its masks 7, order 4 gives 8. Twice a 32-bit order plus one spans 2^33
    // values, so layers cannot run into each other.
    return (int64_t{layer} << 33) + int64_t{order} * 2 + masks;
  }
  static int64_t OwnPlaceOf(const Piece& piece) {
    return PlaceOf(piece.style.layer, piece.style.order, piece.style.maskStep != 0);
  }
  bool operator<(const Seated& other) const {
    if (place != other.place) return place < other.place;
    int group = piece->style.groupId, otherGroup = other.piece->style.groupId;
    // Keeps the pieces of one group together when several groups share a place; inside a group
    // their own layer and order decide. Ungrouped pieces compare as equal here, which leaves them
    // to the stable sort.
    if (group != otherGroup) return group < otherGroup;
    return group != 0 && OwnPlaceOf(*piece) < OwnPlaceOf(*other.piece);
  }

  int64_t place;
  const Piece* piece;
};

int DrawList::Draw(const Matrix& toTarget) {
  std::vector<Seated> order(pieces.begin(), pieces.end());
  std::stable_sort(order.begin(), order.end());

  std::vector<Call> calls;
  std::vector<Seat> seats;
  seats.reserve(order.size());
  for (const auto& [place, piece] : order) {
    Area area = Area::Of(piece->least, piece->most, toTarget);
    seats.push_back(SeatFor(piece->style, area, calls));
    calls[seats.back().call].Add(area);
    calls[seats.back().call].indexCount += piece->indexCount;
  }
  size_t indexCount = 0;
  // A running sum: calls with 6, 12 and 6 indices start at 0, 6 and 18, and indexCount ends at 24.
  for (Call& call : calls) call.firstIndex = std::exchange(indexCount, indexCount + call.indexCount);

  // They keep their room from frame to frame.
  static std::vector<Vertex> sortedVertices;
  static std::vector<uint32_t> sortedIndices;
  sortedVertices.clear();
  sortedVertices.reserve(vertices.size());
  sortedIndices.resize(indexCount);
  std::vector<size_t> next;  // where the next index of each call goes
  for (const Call& call : calls) next.push_back(call.firstIndex);
  for (size_t at = 0; at < order.size(); at++) {
    const Piece& piece = *order[at].piece;
    auto first = static_cast<uint32_t>(sortedVertices.size());
    const Vertex* own = vertices.data() + piece.firstVertex;
    sortedVertices.insert(sortedVertices.end(), own, own + piece.vertexCount);
    for (Vertex& vertex : std::span(sortedVertices).subspan(first)) vertex.slot = static_cast<uint8_t>(seats[at].slot);
    // Pieces are visited in sorted order and each call has its own position to write at, so its
    // pieces stay in that order even if others came between them.
    uint32_t* place =
        sortedIndices.data() + std::exchange(next[seats[at].call], next[seats[at].call] + piece.indexCount);
    for (uint32_t index : std::span(indices).subspan(piece.firstIndex, piece.indexCount)) *place++ = first + index;
  }

  DrawingCosts::Driving driving;
  Upload(sortedVertices, sortedIndices);
  glEnable(GL_BLEND);
  // Expects colours already multiplied by their alpha.
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  for (const Call& call : calls) Make(call, toTarget);
  // glClear obeys the colour mask and the scissor, so leaving them set would spoil the next clear.
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  glDisable(GL_STENCIL_TEST);
  glDisable(GL_SCISSOR_TEST);
  auto count = static_cast<int>(calls.size());
  // Only now, since the calls' styles lie in the pieces.
  LeaveRoom(pieces);
  LeaveRoom(vertices);
  LeaveRoom(indices);
  return count;
}
