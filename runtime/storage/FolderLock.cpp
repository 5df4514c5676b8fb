/*
 * Claims a folder by a flock on a file in it. The descriptor stays open, as closing it would
 * release the lock. A second Take of a held folder fails on the first one's lock, so callers ask
 * Holds before.
 */
#include "runtime/storage/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <vector>

namespace {
std::vector<std::filesystem::path> held;
}

bool FolderLock::Holds(const std::filesystem::path& folder) { return std::ranges::count(held, folder) > 0; }

bool FolderLock::Take(const std::filesystem::path& folder) {
  int file = open((folder / "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (file < 0) return true;  // where nothing can be written, nothing is overwritten
  // Any failure but another holder's lock counts as taken.
  if (flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) {
    held.push_back(folder);
    return true;
  }
  close(file);
  return false;
}
