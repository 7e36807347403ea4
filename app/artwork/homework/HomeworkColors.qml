pragma Singleton
import QtQuick
import Tessellane.Components

QtObject {
    readonly property color ink: Theme.shade("#C04F35", "#FF9C82")
}
