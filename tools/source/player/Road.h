#pragma once

namespace AutoPlay {

// The two rows of levels that a player works his way along.
enum class Road { Tank, Castle };

}  // namespace AutoPlay
