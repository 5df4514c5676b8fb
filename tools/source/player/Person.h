#pragma once

namespace AutoPlay {

// What tells one player from another.
struct Person {
  float sloppiness = 1;  // scales the errors of his aim
  float slowness = 1;    // scales the time that he takes to aim
  float watchful = 1;    // the share of the shots at him that he sees in time for his shield
};

constexpr Person goodPlayer, averagePlayer{2, 2, 0.5f}, poorPlayer{4, 2, 0};

}  // namespace AutoPlay
