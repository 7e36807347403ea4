import QtQuick
import Tessellane.Components
import Tessellane.Library
import Tessellane.Shell

RoutePage {
    title: Texts.translate("tabAssets")
    view: LibraryPage { focus: true }
}
