/*
 * Cuts a path at its separators: "Items/Atlas*Sword" gives "Items/Atlas" and "Sword", an empty
 * path gives nothing.
 */
#include "game/core/caching/ResourcesPath.h"

#include <sstream>

std::vector<std::string> ResourcesPathPieces(const std::string& path, char separator) {
  std::vector<std::string> pieces;
  std::istringstream stream(path);
  for (std::string piece; std::getline(stream, piece, separator);)
    if (!piece.empty()) pieces.push_back(piece);
  return pieces;
}
