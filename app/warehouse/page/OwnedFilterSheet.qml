import Tessellane.Components

// Offers all colours, or those that the user has. Answers whether it shall be only these.
ActionMenu {
    required property bool onlyOwned

    entries: [
        {value: false, icon: "apps", label: Texts.translate("communityTabAll"), checked: !onlyOwned},
        {value: true, icon: "check_circle_outline", label: Texts.translate("beadInvOnlyOwned"), checked: onlyOwned}
    ]
}
