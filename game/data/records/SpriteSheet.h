#pragma once
#include <string>
#include <vector>

#include "runtime/object/Ref.h"

class Sprite;

// The sprites of a unit in one look: "Units/Cannon@2" is that drawing at upgrade 2, "Units/Cannon@2x" the same
// destroyed. A sprite's index is the place of its part in the drawing, or what IndexOf gives.
class SpriteSheet {
 public:
  // What a part or a piece of debris has for an index when its template names none: it is to be replaced by
  // IndexOf(the sprite that the template gave it).
  static constexpr int OwnSprite = -2;
  // An index that leads to this very sprite in the look of any sheet, whichever drawing it is from; -1 for none.
  static int IndexOf(Ref<Sprite> sprite);
  // Records name a drawing for each upgrade. Each gets the look of its place; where no destroyed ones are named, they
  // are the same drawings.
  static void GiveLooks(std::vector<std::string>& whole);
  static void GiveLooks(std::vector<std::string>& whole, std::vector<std::string>& destroyed);

  SpriteSheet() = default;
  explicit SpriteSheet(std::string path) : path(std::move(path)) {}

  explicit operator bool() const { return !path.empty(); }
  const std::string& Path() const { return path; }
  int Count() const;
  int PlaceOf(const std::string& partName) const;  // in the drawing, from the back; Count() for none
  // Nothing for a wrong index, or for a part that doesn't exist at this upgrade.
  Ref<Sprite> operator[](int index) const;
  Ref<Sprite> GetSprite(const std::string& partName) const;
  std::vector<Ref<Sprite>> Sprites() const;
  const std::vector<std::string>& PartNames() const;

 private:
  std::string path;
};
