/*
 * Records what files held at their last sync and can put a folder back to just that, as after a
 * power cut. The constructor notes the files as they are, the sync calls below update them through
 * current, Strike ends this and fixes the result, and LeaveWhatWasSynced then rewrites the folder.
 */
#include "tests/storage/PowerCut.h"

#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <fstream>
#include <iterator>

namespace fs = std::filesystem;

namespace {
PowerCut* current = nullptr;

std::string BytesOf(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  return {std::istreambuf_iterator<char>(stream), {}};
}

template <class Visit>
void ForEachFile(const fs::path& folder, const Visit& visit) {
  for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder)) {
    struct stat state {};
    if (entry.is_regular_file() && stat(entry.path().c_str(), &state) == 0) visit(entry.path(), state.st_ino);
  }
}
}  // namespace

// The database's calls come here, too.
extern "C" int fsync(int file) {
  if (current) current->NoteSync(file);
  // A direct system call, as fsync by name would come back here.
  return static_cast<int>(syscall(SYS_fsync, file));
}
extern "C" int fdatasync(int file) {
  if (current) current->NoteSync(file);
  return static_cast<int>(syscall(SYS_fdatasync, file));
}

PowerCut::PowerCut(fs::path folder) : folder(std::move(folder)) {
  // Keyed by inode number, so a file that is synced and then renamed keeps its bytes.
  ForEachFile(this->folder, [this](const fs::path& file, ino_t number) { synced[number] = BytesOf(file); });
  current = this;
}

PowerCut::~PowerCut() { current = nullptr; }

void PowerCut::NoteSync(int file) {
  struct stat state {};
  if (fstat(file, &state) == 0 && S_ISREG(state.st_mode))
    synced[state.st_ino] = BytesOf("/proc/self/fd/" + std::to_string(file));
}

void PowerCut::Strike() {
  current = nullptr;
  ForEachFile(folder, [this](const fs::path& file, ino_t number) {
    // A file that was never synced has no entry, so synced[number] gives empty bytes: the name
    // stays, the content is lost.
    if (!file.string().ends_with("-shm")) left[file] = synced[number];  // that one is only memory
  });
}

void PowerCut::LeaveWhatWasSynced() const {
  ForEachFile(folder, [](const fs::path& file, ino_t) { fs::remove(file); });
  for (const auto& [file, bytes] : left) std::ofstream(file, std::ios::binary) << bytes;
}
