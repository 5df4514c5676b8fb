# What ./play, ./test and the tools share: it changes to the project's folder, and knows how to install what is missing and how to build.
# shellcheck shell=sh
root=$(cd "$(dirname "$0")" && while [ ! -f CMakeLists.txt ]; do cd ..; done && pwd)
cd "$root"

packages="g++ cmake ninja-build ccache mold pkg-config
  libsdl2-dev libsdl2-image-dev libsdl2-mixer-dev libgles-dev libegl-dev libgl1-mesa-dri
  libfreetype-dev libharfbuzz-dev libfribidi-dev libbox2d-dev
  libsqlite3-dev libssl-dev libcurl4-openssl-dev libpugixml-dev nlohmann-json3-dev
  libgtest-dev libbenchmark-dev"

install_packages() {
  command -v dpkg-query >/dev/null || return 0 # another system: the build says what it lacks
  missing=
  for package in $packages; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q ' installed$' || missing="$missing $package"
  done
  [ -n "$missing" ] || return 0
  echo "Installing$missing"
  as_root=
  if [ "$(id -u)" != 0 ]; then
    command -v sudo >/dev/null || { echo "This needs root or sudo. Ask for these packages, then come back." >&2; exit 1; }
    as_root=sudo
  fi
  # shellcheck disable=SC2086
  if ! { $as_root apt-get update -q && $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends $missing; } >packages.log 2>&1 </dev/null; then
    tail -n 20 packages.log >&2
    echo "The packages can't be installed." >&2
    exit 1
  fi
  rm -f packages.log
}

# build FOLDER TARGET [CMAKE OPTION ...]
build() {
  folder=$1 target=$2
  shift 2
  [ -f "$folder/build.ninja" ] || echo "Building; the first time takes some minutes."
  mkdir -p "$folder"
  if ! { cmake -S . -B "$folder" -G Ninja "$@" && ninja -C "$folder" "$target"; } >"$folder/build.log" 2>&1; then
    grep -E -A 6 'error|FAILED:|CMake Error' "$folder/build.log" | head -n 60 >&2
    echo "It can't be built; all of it stands in $folder/build.log." >&2
    exit 1
  fi
}
