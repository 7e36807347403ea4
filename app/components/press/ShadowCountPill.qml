import QtQuick
import Tessellane.Components

// A symbol with a count, filled while the user is one of those counted. Its text is read aloud.
ShadowPressButton {
    id: pill

    property real count: 0
    property bool active: false
    property color activeColor: AppColors.accent

    caption: Texts.shortCount(count)
    frameWidth: 2
    implicitHeight: 46
    color: active ? activeColor : AppColors.cardBackground
    inkColor: active ? AppColors.textOnAccent : AppColors.textPrimary
    Accessible.description: count
    Accessible.checkable: true
    Accessible.checked: active
}
