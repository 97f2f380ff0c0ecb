# Shared by play, test and bench: finds out what the machine lacks, installs it, and builds what has changed.
# Options may name files and folders from where the player stands.
called_from=$PWD
cd "$(dirname "${BASH_SOURCE[0]}")" || exit 1
project_folder=$PWD
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
# Spares the SDK the ICU library, which a fresh system may lack.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

fail() { echo "$1" >&2; exit 1; }

[ "$HOSTTYPE" = x86_64 ] || fail "The library that opens the game's window needs an x64 processor; this one is $HOSTTYPE."
sdk_page=https://dotnet.microsoft.com/download/dotnet/10.0
command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing. Install it from $sdk_page, then start this again."

# need PACKAGE FILE ...: notes a package as missing when none of the files exists.
need() {
    local file
    for file in "${@:2}"; do [ -e "$file" ] && return; done
    missing+=("$1")
}

install_missing() {
    [ ${#missing[@]} -eq 0 ] && return
    if ! command -v apt-get >/dev/null; then
        # Other systems may keep them elsewhere, so this must not be the end.
        echo "Not found: ${missing[*]}. If the game doesn't start, install what your system calls them." >&2
        return
    fi
    local as_root=() answer
    if [ "$(id -u)" -ne 0 ]; then
        command -v sudo >/dev/null || fail "Missing packages: ${missing[*]}. Install them as root, then start this again."
        as_root=(sudo)
    fi
    # A script can't answer.
    if [ -z "${CI:-}" ] && [ -t 0 ]; then
        read -rp "Missing packages: ${missing[*]}. Install them with apt-get? [Y/n] " answer
        [[ ${answer:-y} == [Yy]* ]] || fail "Install them yourself, then start this again."
    fi
    echo "Installing ${missing[*]}"
    export DEBIAN_FRONTEND=noninteractive
    "${as_root[@]}" apt-get update -qq >/dev/null 2>&1
    "${as_root[@]}" apt-get install -y -qq "${missing[@]}" >/dev/null || fail "These packages could not be installed: ${missing[*]}"
}

# The SDK's own message is long and speaks of global.json.
check_sdk() {
    local found
    [ -d "${HOME-/}" ] || fail "Your home folder \"$HOME\" doesn't exist. Set HOME to the right one, then start this again."
    dotnet --version >/dev/null 2>&1 && return
    found=$(dotnet --list-sdks | cut -d' ' -f1 | paste -sd' ')
    fail "This needs the .NET 10 SDK, and found ${found:-none}. Install it from $sdk_page (others may stay), then start this again."
}

# The files that a build reads, and those that it makes, with sizes and times. Whatever happens to a file, its change time (%C) moves.
details=(-type f -printf '%p %s %T@ %C@\n')
list_sources() {
    local dotnet
    dotnet=$(readlink -f "$(command -v dotnet)")
    echo "${CI:-}" "${dotnet%/*}"/sdk/*
    find -L . -maxdepth 1 "${details[@]}"
    find -L src tests measures \( -name bin -o -name obj \) -prune -o "${details[@]}"
}
list_programs() {
    find -L src tests measures -name obj -prune -o -path '*/bin/Release/*' \( -name '*.dll' -o -name '*.so' -o -name '*.json' \) "${details[@]}"
}

# build_code [PROJECT [OPTION ...]]: builds a project with all that it needs, or all projects. The SDK takes seconds to find out
# that nothing has changed, so it is asked only if a file differs from those after the last build.
build_code() {
    local project=${1:-Hearthvale.slnx} sources state built output result
    sources=$(list_sources)
    state=$({ echo "$sources"; list_programs; } | sha256sum)
    built=$(grep -lsxF "$state" built/Hearthvale.slnx.state "built/${project##*/}.state" | head -n 1)
    if [ -z "$built" ]; then
        check_sdk
        { mkdir -p built && touch built/turn; } 2>/dev/null || fail "$PWD/built can't be written. \
If the game was built as root, make the folder yours: sudo chown -R $(id -un) '$PWD'"
        if [ -f src/Game/bin/Release/net10.0/Hearthvale.dll ]; then
            echo "Building"
        else
            echo "Building. The first time takes some minutes."
        fi
        # One build waits for another.
        exec 9>built/turn
        flock 9
        # The SDK would take the remains of a build that was killed for its results, or stumble over them.
        [ -e built/unfinished ] && find src tests measures \( -name bin -o -name obj \) -prune -exec rm -r {} +
        touch built/unfinished
        output=$(dotnet build "$project" -c Release -clp:NoSummary -nologo -v q "${@:2}" 2>&1 9>&-)
        result=$?
        if [ $result -le 1 ]; then
            # A power cut empties files that are not on the disk yet.
            sync -f built
            rm built/unfinished
        fi
        # The SDK ends so if it can't write into the home folder, and only the first line says where.
        [[ $output == System.*Exception:* ]] && fail "The SDK can't build: $(sed -E '1s/^[^:]*: //;q' <<<"$output")"
        [ $result -eq 0 ] || fail "$(grep -v ': warning ' <<<"$output")"$'\n'"The build failed; the lines above say where."
        built=built/${project##*/}.state
        { echo "$sources"; list_programs; } | sha256sum >"$built"
        # Advisories about packages, which everybody should see at each start.
        sed -nE 's/.*: warning NU190[1-4]: ([^[]*[^[ ]).*/Warning: \1/p' <<<"$output" | sort -u >>"$built"
        exec 9>&-
    fi
    tail -n +2 "$built" >&2
}

build_content() {
    mkdir -p built/content
    dotnet src/ContentBuilder/bin/Release/net10.0/ContentBuilder.dll content built/content
}

build() {
    build_code
    build_content || fail "The content could not be built; the lines above say where."
}

# A virtual X display for windows that need not be visible; it stops when this script exits.
start_screen() {
    local number
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1920x1080x24 -nolisten tcp 3>"$number" >/dev/null 2>&1 &
    xvfb=$!
    trap 'kill $xvfb 2>/dev/null' EXIT
    for _ in $(seq 100); do
        [ -s "$number" ] && break
        sleep 0.1
    done
    [ -s "$number" ] || fail "The virtual screen did not start."
    DISPLAY=:$(<"$number")
    export DISPLAY
    rm -f "$number"
}

missing=()
# The SDK needs both, to compare files and to fetch packages.
need openssl /usr/lib{,64,/*}/libssl.so.{3,1.1}
need ca-certificates /etc/ssl/certs/ca-certificates.crt /etc/pki/tls/certs/ca-bundle.crt
need libgl1 /usr/lib{,64,/*}/libGL.so.1
need libx11-6 /usr/lib{,64,/*}/libX11.so.6
need libxrandr2 /usr/lib{,64,/*}/libXrandr.so.2
need libxinerama1 /usr/lib{,64,/*}/libXinerama.so.1
need libxcursor1 /usr/lib{,64,/*}/libXcursor.so.1
need libxi6 /usr/lib{,64,/*}/libXi.so.6
need fonts-quicksand /usr/share/fonts/{truetype/quicksand,*}/Quicksand-Bold.ttf
