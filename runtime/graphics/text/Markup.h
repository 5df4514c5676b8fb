#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/math/Color.h"

// The tags of a text, read along with it: <size=60>, <size=150%>, <color=#ffcc00> and <link=terms>, each up to its
// closing tag. <b>, <i> and <material=…> are understood and change nothing, for the game has one lettering. Whatever
// else stands in angle brackets is text.
class Markup {
 public:
  struct Look {
    float scale = 1;  // of the text's own size
    std::optional<Color> color;
    std::string link;  // its id
  };

  explicit Markup(float ownSize) : ownSize(ownSize) {}
  // Steps over the tag that begins at this byte; false when none does.
  bool Take(std::string_view text, size_t& at);
  Look Now() const;

 private:
  bool Open(std::string_view name, std::string_view value);
  bool Close(std::string_view name);

  float ownSize;
  std::vector<float> scales;
  std::vector<Color> colors;
  std::string link;
};
