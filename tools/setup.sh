# Sourced by ./play, ./check and the tools: installs what is missing and builds.

project=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd -P)
cd "$project"

# A copied or renamed project brings build folders that belong to the old one. They are configured anew.
for cache in $(grep -FLsx "CMAKE_HOME_DIRECTORY:INTERNAL=$project" build/*/CMakeCache.txt); do
    rm -f "$cache" "${cache%/*}/build.ninja"
done

# So many compilers fit into the memory that is free. One takes up to 0.9 GB.
export JOBS=${JOBS:-$(awk -v cores="$(nproc)" '/MemAvailable/ {
    fit = int($2 / 900000); print fit < 1 ? 1 : fit < cores ? fit : cores }' /proc/meminfo)}

install_missing() {
    local missing sudo=sudo
    missing=$(dpkg-query -W -f='${Package} ${Status}\n' $(cat tools/packages.txt) 2>/dev/null |
        awk '/ok installed/ { print $1 }' | sort | comm -13 - <(sort tools/packages.txt))
    [ -z "$missing" ] && return
    echo "Installing:" $missing
    [ "$(id -u)" = 0 ] && sudo=
    # The variable is set behind sudo, which would drop it.
    $sudo sh -c 'apt-get update -qq
        DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null' \
        sh $missing && return
    echo "These packages could not be installed. The game is built on Debian 12 or 13. For another compiler" \
        "than clang 19, change its version in tools/packages.txt and CMakePresets.json."
    echo "As root: apt-get install" $missing
    exit 1
}

# build PRESET [TARGET…]
build() {
    local preset=$1 quiet=--quiet
    shift
    if ! [ -f "build/$preset/build.ninja" ] || ! [ -f "build/$preset/${1:-game_tests}" ]; then
        echo "Building the game. The first time takes some minutes."
        [ -t 1 ] && quiet=
        cmake --preset "$preset" >/dev/null || exit 1
    fi
    # With huge pages the compiler needs a third less time on a virtual machine.
    GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864 \
        ninja -C "build/$preset" -j"$JOBS" $quiet "$@" || exit 1
}
