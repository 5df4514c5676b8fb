#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

// What is large goes back to the system once it is freed. Without a fixed bound glibc raises it with each large piece,
// such as a decoded piece of music, and keeps ever more memory that nobody uses.
#ifdef M_MMAP_THRESHOLD
namespace {
constexpr int large = 1 << 20;
const bool givesBack = mallopt(M_MMAP_THRESHOLD, large) && mallopt(M_TRIM_THRESHOLD, large);
}  // namespace
#endif
