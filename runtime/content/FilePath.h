#pragma once
// std::filesystem::path for headers that only name it. All of <filesystem> would cost each file that includes them a
// second to compile.
#include <string>

#if defined(__GLIBCXX__) && _GLIBCXX_USE_CXX11_ABI
namespace std::filesystem {
inline namespace __cxx11 __attribute__((__abi_tag__("cxx11"))) {
  class path;
}
}  // namespace std::filesystem
#else
#include <filesystem>
#endif
