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

# As many compilers as there are cores, and free memory for.
compile_jobs() {
    by_memory=$(awk '/MemAvailable/ { print int($2 / 1000000) + 1 }' /proc/meminfo)
    echo $((by_memory < $(nproc) ? by_memory : $(nproc)))
}

# build FOLDER [cmake options] -- targets
build() {
    folder=$(realpath -m "$1")
    shift
    options=()
    while [ $# -gt 0 ] && [ "$1" != -- ]; do
        options+=("$1")
        shift
    done
    shift || true
    [ -e "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "${options[@]}" >/dev/null
    ninja -C "$folder" -j "$(compile_jobs)" -l $(($(nproc) * 2)) "$@"
}
