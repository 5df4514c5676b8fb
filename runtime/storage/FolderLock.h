#pragma once
#include <filesystem>

// A game keeps all saved values in memory, so two on one folder would overwrite each other's.
namespace FolderLock {
// Holds the folder until this process ends. False when somebody else does.
bool Take(const std::filesystem::path& folder);
bool Holds(const std::filesystem::path& folder);
}  // namespace FolderLock
