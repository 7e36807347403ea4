import QtQuick
import Tessellane.Components

Label {
    font.weight: 700
    wrapMode: Text.Wrap
}
