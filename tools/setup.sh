# What ./play and ./test share: getting what they need, building the game. Sourced with $root set, not run.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en
# Else an SDK that was unpacked by hand wants a library whose package has another name in each release.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
export HOME="${HOME:-$(getent passwd "$(id -u)" | cut -d: -f6)}"

# An SDK that was fetched for the game alone goes before the system's, which didn't do.
use_own_dotnet() {
    if [ -x "$root/out/dotnet/dotnet" ]; then export DOTNET_ROOT="$root/out/dotnet" PATH="$root/out/dotnet:$PATH"; fi
}
use_own_dotnet

# Whoever builds once wants no servers that stay for some minutes. Whoever changes the game builds twice as fast with them.
QUICK_BUILD=(-c Release -v quiet -clp:NoSummary)
BUILD_OPTIONS=("${QUICK_BUILD[@]}" --disable-build-servers)

# Debian and Ubuntu packages. Names differ between releases: of a|b the first one on offer is taken.
GAME_PACKAGES=(
    libgl1 libgl1-mesa-dri libx11-6 libxext6 libxrender1 libxrandr2 libxinerama1 libxcursor1 libxi6
    "libasound2t64|libasound2" libstdc++6 libfontconfig1
    ca-certificates "libssl3t64|libssl3" # for the SDK, when it was unpacked by hand
    fonts-mplus fonts-nanum fonts-nanum-extra fonts-noto-core fonts-noto-extra
    fonts-noto-cjk fonts-noto-cjk-extra fonts-noto-color-emoji
)

say() { echo "$*" >&2; }

# Installs those of the given packages that are missing. Says in one line what can't be had, and goes on.
need_packages() {
    command -v dpkg-query >/dev/null || return 0
    local missing names tried="$root/out/not-available"
    missing=$(missing_of "$@")
    [ -n "$missing" ] || return 0
    # What failed once isn't tried at every start.
    if [ "$missing" != "$(cat "$tried" 2>/dev/null)" ]; then
        say "Getting what is missing on this system, only this once:" $missing
        install "$missing"
        missing=$(missing_of "$@")
        [ -n "$missing" ] || return 0
        mkdir -p "$root/out" && echo "$missing" >"$tried"
    fi
    names=$(on_offer $missing)
    say "Missing on this system, get it with: sudo apt-get install" ${names:-$missing}
}

missing_of() {
    local installed need name
    installed=" $(dpkg-query -W -f='${db:Status-Status}:${Package} ' ${*//|/ } 2>/dev/null)"
    for need; do
        for name in ${need//|/ }; do
            [[ $installed != *" installed:$name "* ]] || continue 2
        done
        echo "$need"
    done
}

install() {
    local names log
    log=$(mktemp)
    names=$(on_offer $1)
    # The list of what is on offer may be missing (a fresh machine) or old.
    if [ "$(wc -w <<<"$names")" -lt "$(wc -w <<<"$1")" ] || ! as_root apt-get install $names >"$log" 2>&1; then
        as_root apt-get update >"$log" 2>&1
        as_root apt-get install $(on_offer $1) >"$log" 2>&1 || tail -n 3 "$log" >&2
    fi
    rm -f "$log"
}

on_offer() {
    local need name
    for need; do
        for name in ${need//|/ }; do
            [[ $(LC_ALL=C apt-cache policy "$name" 2>/dev/null) == *"Candidate: "[^\(]* ]] || continue
            echo "$name"
            break
        done
    done
}

# apt-get as root: by sudo where that needs no password, or where someone is there to type it.
as_root() {
    local command=(env DEBIAN_FRONTEND=noninteractive "$1" -y --no-install-recommends -o DPkg::Lock::Timeout=300 "${@:2}")
    if [ "$EUID" != 0 ]; then
        [ -t 0 ] || sudo -n true 2>/dev/null || return 1
        command=(sudo "${command[@]}")
    fi
    "${command[@]}" </dev/null
}

need_dotnet() {
    has_dotnet && return
    # Ubuntu has it, Debian doesn't.
    [ -n "$(on_offer dotnet-sdk-10.0)" ] && need_packages dotnet-sdk-10.0 && has_dotnet && return
    offer_dotnet && return
    say "Coilrun needs the .NET 10 SDK: get it from https://dotnet.microsoft.com/download/dotnet/10.0 and start again."
    exit 1
}

# Asks whether to fetch the SDK by its makers' own installer, which needs no root. What breaks off leaves nothing behind.
offer_dotnet() {
    local answer version part="$root/out/dotnet.part"
    [ -t 0 ] && [ -t 2 ] || return 1
    version=$(grep -oE '[0-9]+\.[0-9]+' -m 1 "$root/global.json" | head -n 1)
    say "Coilrun needs the .NET $version SDK, which is missing on this system."
    read -rp "Fetch it from its makers, dot.net, into $root/out/dotnet (about 230 MB)? [Y/n] " answer && [[ $answer != [nN]* ]] || return 1
    [ -n "$(type -P curl wget)" ] || need_packages curl
    say "Fetching the SDK; this takes some minutes."
    (
        trap 'rm -rf "$part"' EXIT
        rm -rf "$part" && mkdir -p "$part" && cd "$part" || exit 1
        { fetch https://dot.net/v1/dotnet-install.sh install.sh &&
            TMPDIR="$part" bash install.sh --channel "$version" --install-dir "$part/dotnet" --no-path; } >log 2>&1 &&
            (cd "$root" && "$part/dotnet/dotnet" --version) >>log 2>&1 &&
            rm -rf ../dotnet && mv dotnet .. && exit
        tail -n 3 log >&2
        say "The SDK couldn't be fetched."
        exit 1
    ) && use_own_dotnet
}

fetch() { if type -P curl >/dev/null; then curl -fsSL --proto =https "$1" -o "$2"; else wget -nv "$1" -O "$2"; fi; }

has_dotnet() { (cd "$root" && dotnet --version) >/dev/null 2>&1; }

# Builds the game, alone or with all the rest, and says something only when that fails.
build() {
    local sources log failed=0
    sources=$(list_sources)
    log=$(mktemp)
    # Into a file: a server that outlives us would hold on to a pipe.
    (cd "$root" && dotnet build "$@" "${BUILD_OPTIONS[@]}" </dev/null >"$log" 2>&1) || failed=1
    if ((failed)); then cat "$log" >&2; else mkdir -p "$root/out" && echo "$sources" >"$root/out/built-from"; fi
    rm -f "$log"
    return $failed
}

# A sum over all that the game is built from. Of the content that is only the templates, which give the code its names:
# the game reads colours, tables and all the rest from where they lie. Whatever the language of the system is, it is the same.
list_sources() {
    (cd "$root" && {
        find src ./*.props ./*.targets global.json \( -name bin -o -name obj \) -prune -o -type f -printf '%p %s %T@\n'
        find content -name '*.xml' ! -name theme.xml -printf '%p %s %T@\n'
    } 2>/dev/null | LC_ALL=C sort | cksum)
}

# Builds the game unless nothing changed since it was built, and leaves its path in $game.
build_game() {
    game="$root/src/Desktop/bin/Release/net10.0/coilrun.dll"
    [ -e "$game" ] && [ "$(list_sources)" = "$(cat "$root/out/built-from" 2>/dev/null)" ] && return
    need_dotnet
    if [ -e "$game" ]; then BUILD_OPTIONS=("${QUICK_BUILD[@]}"); else say "Building Coilrun; the first time takes a minute."; fi
    build src/Desktop/Desktop.csproj || exit 1
}
