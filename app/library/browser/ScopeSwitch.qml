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

    labels: [counted(Texts.translate("libraryScopeLocal"), workCount),
             counted(Texts.translate("libraryScopePublished"), publishedCount), Texts.translate("libraryScopeAlbums")]
    onScopeChanged: current = scopes.indexOf(scope)
    onCurrentChanged: if (scopes[current] !== scope) chosen(scopes[current])
}
