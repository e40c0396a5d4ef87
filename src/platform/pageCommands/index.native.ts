// A phone has no page around it.
