import QtQuick
import Tessellane.Components

// Leads to the works on this device, the published ones and the albums.
PageTabs {
    id: tabs

    required property string scope
    property int workCount: 0
    readonly property var scopes: ["local", "published", "albums"]

    signal chosen(scope: string)

    labels: [Texts.translate("libraryScopeLocal") + " " + (workCount > 999 ? "999+" : workCount),
             Texts.translate("libraryScopePublished"), Texts.translate("libraryScopeAlbums")]
    onScopeChanged: current = scopes.indexOf(scope)
    onCurrentChanged: if (scopes[current] !== scope) chosen(scopes[current])
}
