pragma Singleton
import QtQuick
import Tessellane.Components

// The colours and words of the dashboard, which is dark in every theme.
QtObject {
    readonly property color ink: "white"
    readonly property color quietInk: "#B8C4D6"
    readonly property color cyan: "#00E5FF"
    readonly property color green: "#00E676"
    readonly property color amber: "#FFB300"
    readonly property color lilac: "#CE93D8"

    function platformColor(platform: string): color {
        const name = platform.toLowerCase()
        const known = [["ios", "#29B6F6"], ["android", "#00E676"], ["web", "#FFB300"], ["windows", "#40C4FF"],
                       ["mac", "#E040FB"], ["linux", "#FF6E40"]].find(([part]) => name.includes(part))
        return known ? known[1] : "#B0BEC5"
    }
    function platformText(platform: string): string {
        return platform.toUpperCase() || Texts.translate("adminUnknownClient")
    }
    function percentText(share: real): string { return Texts.fixed(100 * share, 1) + "%" }
}
