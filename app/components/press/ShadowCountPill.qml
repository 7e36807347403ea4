import QtQuick
import Tessellane.Components

// A symbol with a count, filled while the user is one of those counted.
ShadowPressButton {
    id: pill

    property int count: 0
    property bool active: false
    property color activeColor: AppColors.accent

    text: count
    frameWidth: 2
    letterSpacing: 0.4
    implicitHeight: 46
    color: active ? activeColor : AppColors.cardBackground
    inkColor: active ? AppColors.textOnAccent : AppColors.textPrimary
    Accessible.checkable: true
    Accessible.checked: active
}
