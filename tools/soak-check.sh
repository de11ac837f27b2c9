#!/usr/bin/env bash
# Lets the game play itself for about a minute, many matches and several starts, and fails when that finds anything.
# The screen that nobody sees is only for the pictures of what is found, which stay in out/soak.
set -uo pipefail
root=$(dirname "$(readlink -f "$0")")/..
cd "$root" || exit 1
work=$(mktemp -d)
trap 'kill ${screen:-} 2>/dev/null; wait 2>/dev/null; rm -rf "$work"' EXIT

rm -rf out/soak
Xvfb -displayfd 3 -screen 0 540x960x24 -nolisten tcp 3>"$work/display" 2>/dev/null &
screen=$!
for _ in {1..50}; do
    [ -s "$work/display" ] && export DISPLAY=":$(<"$work/display")" && break
    sleep 0.1
done

timeout 900 dotnet tests/Soak/bin/Release/net10.0/Soak.dll </dev/null
