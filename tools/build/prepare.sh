# Installs what is missing and sets up the compiler's cache. Sourced by `run` and `test`.

install_packages() {
    missing=$(while read -r package; do
        [ "$(dpkg-query -W -f='${Status}' "$package" 2>/dev/null)" = "install ok installed" ] || echo "$package"
    done <packages.txt)
    [ -z "$missing" ] && return
    echo "Installing:" $missing
    if [ "$(id -u)" = 0 ]; then admin=""; else admin="sudo"; fi
    $admin apt-get update -qq
    DEBIAN_FRONTEND=noninteractive $admin apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

# A precompiled header is only cached with the first, another folder's clone only with the others.
export CCACHE_SLOPPINESS=pch_defines,time_macros
# Its memory of unchanged files has served stale precompiled headers.
export CCACHE_NOINODECACHE=1
export CCACHE_NOHASHDIR=1
export CCACHE_BASEDIR=$(dirname "$PWD")

# build FOLDER [cmake options] -- targets
build() {
    folder=$1
    shift
    options=()
    while [ $# -gt 0 ] && [ "$1" != -- ]; do
        options+=("$1")
        shift
    done
    shift || true
    cmake -S . -B "$folder" -G Ninja "${options[@]}" >/dev/null
    ninja -C "$folder" "$@"
}
