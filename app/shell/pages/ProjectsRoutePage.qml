import QtQuick
import Tessellane.Components
import Tessellane.Editor
import Tessellane.Shell

RoutePage {
    view: RecentDocuments { title: Texts.translate("tabAssets"); focus: true }
}
