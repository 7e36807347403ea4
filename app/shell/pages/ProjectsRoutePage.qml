import QtQuick
import Tessellane.Library
import Tessellane.Shell

RoutePage {
    view: LibraryPage { focus: true }
}
