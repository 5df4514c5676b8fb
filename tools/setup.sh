# What ./play, ./test and the tools share: it changes to the project's folder, and knows how to install what is missing and how to build.
# shellcheck shell=sh
root=$(cd "$(dirname "$0")" && while [ ! -f tools/setup.sh ] && [ "$PWD" != / ]; do cd ..; done && pwd)
[ -f "$root/tools/setup.sh" ] || { echo "$0 lies outside the project." >&2; exit 1; }
cd "$root"

packages="g++ cmake ninja-build ccache mold pkg-config
  libsdl2-dev libsdl2-image-dev libsdl2-mixer-dev libvorbis-dev libgles-dev libegl-dev libgl1-mesa-dri
  libfreetype-dev libharfbuzz-dev libfribidi-dev libbox2d-dev
  libsqlite3-dev libssl-dev libcurl4-openssl-dev libzip-dev liblz4-dev libpugixml-dev nlohmann-json3-dev
  fonts-noto-core fonts-noto-cjk fonts-dejavu-core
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
  if ! { $as_root apt-get update -q && $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=300 -q -y --no-install-recommends $missing; } >packages.log 2>&1 </dev/null; then
    tail -n 20 packages.log >&2
    echo "The packages can't be installed." >&2
    exit 1
  fi
  rm -f packages.log
}

# Of a build that takes a while, says each fifth of the way.
tell_progress() {
  while IFS= read -r line; do
    case $line in "step "*" of "*": "*) ;; *) continue ;; esac
    # shellcheck disable=SC2086
    set -- ${line%%:*}
    [ "$4" -lt 30 ] || [ $(($2 * 5 / $4)) = $((($2 - 1) * 5 / $4)) ] || echo "Built $2 of $4" >&2
  done
}

# build FOLDER TARGET [CMAKE OPTION ...]
build() {
  folder=$1 target=$2
  shift 2
  if ! { mkdir -p "$folder" && [ -w "$folder" ] && { [ ! -e "$folder/lock" ] || [ -w "$folder/lock" ]; }; } 2>/dev/null; then
    owner=$(stat -c %U "$([ -d "$folder" ] && echo "$folder" || echo .)")
    [ -x "$folder/$target" ] || { echo "Only $owner can build here: $root can't be written to." >&2; exit 1; }
    echo "Only $owner can build here, so this is what stands built." >&2
    return 0
  fi
  # The compiler's cache lies in the home folder, but not everybody has one.
  cache=${XDG_CACHE_HOME:-${HOME:-/nowhere}/.cache}/ccache
  [ -n "${CCACHE_DIR-}" ] || [ -w "$cache" ] || { [ "${HOME-}" ] && mkdir -p "$cache"; } 2>/dev/null || export CCACHE_DIR="$root/build/ccache"
  # Two commands that build at once would spoil each other's files.
  if command -v flock >/dev/null; then
    exec 9>"$folder/lock"
    flock -n 9 || { echo "Waiting for another build" >&2; flock 9; }
  fi
  rm -f "$folder/failed"
  # A folder that was renamed or copied after a build would compile the old one's sources.
  here() { [ -f "$folder/build.ninja" ] && grep -sqxF "CMAKE_HOME_DIRECTORY:INTERNAL=$root" "$folder/CMakeCache.txt"; }
  here || echo "Building; the first time takes some minutes."
  {
    { here || cmake --fresh -S . -B "$folder" -G Ninja "$@"; } &&
      NINJA_STATUS='step %f of %t: ' ninja -k 8 -C "$folder" "$target" || touch "$folder/failed"
  } 2>&1 | tee "$folder/build.log" | tell_progress
  exec 9>&-
  [ -f "$folder/failed" ] || return 0
  # Each with the two lines below it, and once: a mistake in a header is found by all who include it.
  awk '/(^|[: ])error[: ]|CMake Error|required from here/ { left = told[$0]++ ? 0 : 3 }
       left-- > 0' "$folder/build.log" | cut -c 1-300 | head -n 100 >&2
  echo "It can't be built; all of it stands in $folder/build.log." >&2
  exit 1
}
