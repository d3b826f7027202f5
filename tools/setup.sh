# Sourced by ./play and ./check: installs what is missing and builds.

project=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
cd "$project"

install_missing() {
    local missing
    missing=$(dpkg-query -W -f='${Package} ${Status}\n' $(cat tools/packages.txt) 2>/dev/null |
        awk '/ok installed/ { print $1 }' | sort | comm -13 - <(sort tools/packages.txt))
    [ -z "$missing" ] && return
    echo "Installing:" $missing
    local sudo=
    if [ "$(id -u)" != 0 ]; then
        sudo=$(command -v sudo) || {
            echo "These packages are missing, and only root can install them: apt-get install" $missing
            exit 1
        }
    fi
    $sudo apt-get update -qq
    DEBIAN_FRONTEND=noninteractive $sudo apt-get install -y -qq --no-install-recommends $missing >/dev/null || {
        echo "The packages could not be installed. This game is built on Debian 12 or newer."
        exit 1
    }
}

# build PRESET [TARGET…]
build() {
    local preset=$1
    shift
    [ -f "build/$preset/build.ninja" ] || cmake --preset "$preset" >/dev/null || exit 1
    # With huge pages the compiler needs a third less time on a virtual machine.
    GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864 \
        ninja -C "build/$preset" ${JOBS:+-j$JOBS} --quiet "$@" || exit 1
}
