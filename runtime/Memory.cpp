#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

#include "runtime/object/Scene.h"

// What is large goes back to the system once it is freed. Without a fixed bound glibc raises it with each large piece,
// such as a decoded piece of music, and keeps ever more memory that nobody uses.
#ifdef M_MMAP_THRESHOLD
namespace {
constexpr int large = 1 << 18, spare = 1 << 20;
// Each thread that makes pictures would else keep a heap of its own, mostly empty.
constexpr int heaps = 3;
const bool givesBack =
    mallopt(M_MMAP_THRESHOLD, large) && mallopt(M_TRIM_THRESHOLD, spare) && mallopt(M_ARENA_MAX, heaps);
// The scene before has left its room scattered over the heaps.
const bool hearsOfScenes = (Scenes::loaded.Add([](const std::string&) { malloc_trim(0); }), true);
}  // namespace
#endif
