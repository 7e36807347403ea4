import QtQuick
import Tessellane.Components

// Leads to the works on this device, the published ones and the albums.
PageTabs {
    id: tabs

    required property string scope
    property int workCount: 0
    // Not known while nobody is signed in.
    property var publishedCount
    readonly property var scopes: ["local", "published", "albums"]

    signal chosen(scope: string)

    function counted(label: string, count: var): string {
        return count === undefined ? label : label + " " + (count > 999 ? "999+" : count)
    }

    // In a long language, the words of a narrow window need all the room.
    icons: 0.9 * longest.width + 20 <= tabWidth - 8 ? ["folder", "cloud_done", "collections_bookmark"] : []
    isLow: true
    labels: [counted(Texts.translate("libraryScopeLocal"), workCount),
             counted(Texts.translate("libraryScopePublished"), publishedCount), Texts.translate("libraryScopeAlbums")]
    onScopeChanged: current = scopes.indexOf(scope)
    onCurrentChanged: if (scopes[current] !== scope) chosen(scopes[current])

    TextMetrics {
        id: longest
        font { pointSize: 13.5 * 0.75; weight: 700 }
        text: tabs.labels.reduce((label, other) => other.length > label.length ? other : label, "")
    }
}
